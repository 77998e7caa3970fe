/*
 * Lays out a student's details on an InfoPage; StudentInfoScreen formats the attendance minimum
 * and leaves the rest to StudentPage.
 */
import { InfoPage } from '../InfoPage';

type Value = string | number | null | undefined;

export interface StudentInfoBag {
  title: string;
  image?: string;
  Name?: string;
  rollnumber?: Value;
  grnumber?: Value;
  totalDays?: Value;
  minpercentage?: Value;
  classname?: Value;
  section?: Value;
  address?: Value;
  mobile?: Value;
  email?: Value;
}

/**
 * Adds the percent sign only to a real value: 75 gives '75%' and 0 gives '0%', while null stays
 * empty instead of reading 'null%'. StudentPage prints the value as it gets it, so other callers
 * must add the sign themselves.
 */
export const StudentInfoScreen = ({ minpercentage, ...student }: StudentInfoBag) => (
  <StudentPage {...student} minpercentage={minpercentage == null ? undefined : `${minpercentage}%`} />
);

/** A student's card. */
export const StudentPage = ({ image, Name, ...student }: StudentInfoBag) => (
  <InfoPage
    picture={image}
    size={120}
    name={Name}
    pass={2500}
    facts={[
      ['ROLL_NO_TEXT', student.rollnumber],
      ['GR_NO_TEXT', student.grnumber],
      ['TOTAL_WORKING_DAYS_TEXT', student.totalDays],
      ['MIN_PERCENT_DAYS_TEXT', student.minpercentage],
      ['CLASS_NAME_TEXT', student.classname],
      ['SECTION_NAME_TEXT', student.section],
      ['INSTITUTE_ADDRESS_TEXT', student.address],
      ['INSTITUTE_MOBILE_TEXT', student.mobile],
      ['INSTITUTE_EMAIL_TEXT', student.email],
    ]}
  />
);
