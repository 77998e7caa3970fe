/*
 * Shows the student's name, numbers and class on top of a receipt's details, taking its fields
 * from what studentOf returns.
 */
import { t } from '@/i18n';
import { type CardLines, FactCard } from '@/ui/Facts';
import type { studentOf } from './receiptDetails';
import type { Value } from './receipts';

/**
 * The mobile line depends on whether the key `MobileNo` is there, not on its value: a null number
 * still gets its line.
 */
type Props = Partial<ReturnType<typeof studentOf>> & { MobileNo?: Value };

/** Whose receipt it is. The mobile number shows where the school may have to call. */
export const StudentCard = (student: Props) => (
  <FactCard
    title={t('STUDENT_DETAILS_TEXT')}
    lines={[
      ['ATTENDANCE_STUDENTNAME_TEXT', student.StudentName],
      ['GR_NO_TEXT', student.GRNO],
      ['ATTENDANCE_ROLLNO_TEXT', student.rollnumber],
      ['FILTER_STREAM_TEXT', student.Stream],
      ['FILTER_CLASS_TEXT', student.class],
      ['FILTER_SECTION_TEXT', student.Section],
      ...('MobileNo' in student ? ([['PROFILE_MOBILE_TEXT', student.MobileNo]] satisfies CardLines) : []),
    ]}
  />
);
