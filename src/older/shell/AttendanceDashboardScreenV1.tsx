import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { send } from '@/core/server';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { scenes } from '../scenes';
import type { OlderTextKey } from '../texts';
import { SummaryCard } from '../ui/SummaryCard';

interface Summary {
  title: OlderTextKey;
  colour: string;
  lines: OlderTextKey[];
  /** Whose attendance the list behind it shows. */
  Type: 'Student' | 'EMPLOYEE';
}

const SUMMARIES: Summary[] = [
  {
    title: 'STUDENT_SUMMURY_TEXT',
    colour: 'rgb(0,166,90)',
    lines: ['TOTAL_STUDENT', 'STUDENT_PRESENT', 'ONLEAVE_STUDENT'],
    Type: 'Student',
  },
  {
    title: 'TEACHING_SUMMURY_TEXT',
    colour: 'rgb(243,156,18)',
    lines: ['TOTAL_TEACHING_STAFF', 'TOTAL_TEACHING_STAFF_PRESENT', 'TOTAL_TEACHING_STAFF_LEAVE'],
    Type: 'EMPLOYEE',
  },
];

/** Has the server sum up the day. Nothing here reads its answer. */
const askSummary = ({ Institute_ID: institute_id, academic_year_id }: Partial<TileLaunchParams>) =>
  send({
    path: 'api/schooladmindashboard/getTotalNonTeachingStaffSummaryWithInstitute',
    form: { institute_id, academic_year_id, todayDate: new Date().toISOString() },
  });

/** The way to the attendance of students and of teachers. Figures that aren't known stay out. */
export function AttendanceDashboardScreenV1(launch: Partial<TileLaunchParams>) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => void askSummary(launch), []);
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      {SUMMARIES.map(({ title, colour, lines, Type }) => (
        <SummaryCard
          key={title}
          title={title}
          colour={colour}
          lines={lines.map((label) => [label])}
          onPress={() => scenes.open('admAttendance', { ...launch, Type })}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 12, gap: 16 } });
