import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { MarqueeFact } from '@/ui/MarqueeFact';
import { theme } from '@/ui/theme';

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

export const StudentInfoScreen = ({ minpercentage, ...student }: StudentInfoBag) => (
  <StudentPage {...student} minpercentage={minpercentage == null ? undefined : `${minpercentage}%`} />
);

/** A student's card. */
export function StudentPage({ image, Name, ...student }: StudentInfoBag) {
  const facts: [TextKey, Value][] = [
    ['ROLL_NO_TEXT', student.rollnumber],
    ['GR_NO_TEXT', student.grnumber],
    ['TOTAL_WORKING_DAYS_TEXT', student.totalDays],
    ['MIN_PERCENT_DAYS_TEXT', student.minpercentage],
    ['CLASS_NAME_TEXT', student.classname],
    ['SECTION_NAME_TEXT', student.section],
    ['INSTITUTE_ADDRESS_TEXT', student.address],
    ['INSTITUTE_MOBILE_TEXT', student.mobile],
    ['INSTITUTE_EMAIL_TEXT', student.email],
  ];
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Image source={{ uri: image }} style={styles.photo} resizeMode="contain" />
      <Text style={styles.name} role="heading">
        {Name}
      </Text>
      <Text style={styles.band}>{t('INFO_TEXT')}</Text>
      {facts.map(([label, value]) => (
        <MarqueeFact key={label} label={t(label)} value={value} pass={2500} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  photo: { alignSelf: 'center', width: 120, height: 120 },
  name: { marginVertical: 10, color: theme.main, fontSize: 16, fontWeight: '600', textAlign: 'center' },
  band: {
    paddingVertical: 10,
    marginBottom: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: theme.line,
    color: theme.main,
    textAlign: 'center',
  },
});
