/*
 * Shows the marks of one student as a chart and as a table with a total row. The rows are first
 * narrowed down to the student, and chart, table and totals all work on that same list. The
 * helpers of marks decide what counts as a mark, so a subject not yet marked is treated alike in
 * the sums and the percentages.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { decimal } from '@/core/amounts';
import type { Id } from '@/core/login';
import { t } from '@/i18n';
import { Table } from '@/ui/Table';
import { theme } from '@/ui/theme';
import { MarksChart } from './MarksChart';
import { type ExamReportItemRecord, markOf, marksOf, percent, totalOf } from './marks';

/**
 * Filled by both the exam-wise list, which passes the marks of many students, and the report card,
 * which passes those it looked up for one.
 */
export interface MarksBag {
  title: string;
  /** The marks of one student, or of a whole class. */
  ExamReportItems: ExamReportItemRecord[];
  StudentID?: Id;
  /** Whose marks are shown, and of which exam. */
  about: string;
}

/** What a student got in an exam, subject by subject. */
export function StudentMarksReportScreen({ ExamReportItems, StudentID, about }: MarksBag) {
  // Without a StudentID no row is shown, rather than the marks of everybody; the total row is then
  // left out too.
  const rows = StudentID ? marksOf(ExamReportItems, StudentID) : [];
  // A row without a mark adds to neither sum. With 40 of 50 and a blank of 50 the totals are 40
  // and 50, so the percentage is 80.00 and not 40.00.
  const [obtained, maximum] = [totalOf(rows, 'marks_obtained'), totalOf(rows, 'total_marks')];
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={styles.about}>{about}</Text>
      <MarksChart
        title={t('EXAMWISEREPORT')}
        colour="rgb(0,175,195)"
        rows={rows}
        label={({ SubjectsRef }) => SubjectsRef?.subject_name ?? '-'}
      />
      <Table
        rows={rows}
        columns={[
          { title: t('FILTER_SUBJECT_TEXT'), width: 110, stays: true, cell: (row) => row.SubjectsRef?.subject_name },
          { title: t('STUDENT_OBTAIN_MARKS_TEXT'), width: 90, amount: true, cell: (row) => row.marks_obtained },
          { title: t('MAXIMUM_MARKS'), width: 90, amount: true, cell: (row) => row.total_marks },
          { title: t('GRADE'), width: 70, cell: (row) => row.grade || <Text /> },
          {
            title: t('PERCENTAGES'),
            width: 90,
            amount: true,
            // 45.1 of 60 gives 75.17. A mark still to come is NaN and a maximum of 0 gives no
            // finite share, so both show "-".
            cell: (row) => percent(markOf(row), decimal(row.total_marks)),
          },
          { title: t('REMARKS'), width: 150, cell: (row) => row.remarks || <Text /> },
        ]}
        totals={
          rows.length ? [t('Total_MARKS_TEXT'), obtained, maximum, '', percent(obtained, maximum), ''] : undefined
        }
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 12 },
  about: { marginBottom: 8, color: theme.faint, fontSize: 14 },
});
