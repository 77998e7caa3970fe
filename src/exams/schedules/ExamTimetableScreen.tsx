/*
 * Shows one exam group's papers as a table under the group's name, a row for each paper with its
 * subject, marks, start and end. Nothing is fetched here: name and rows come in as props, and a
 * missing name shows as '-' while missing papers leave the table without rows.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { FactText } from '@/ui/Facts';
import { Table } from '@/ui/Table';
import type { ExamTimetableBag } from './schedules';

/**
 * Shared by both date columns, so that a paper's start and end read alike.
 */
const TIME = 'DD-MM-YYYY (HH:mm A)';

/** When the papers of an exam are written. */
export const ExamTimetableScreen = ({ GroupName, TimeTableArray }: ExamTimetableBag) => (
  <ScrollView contentContainerStyle={styles.page}>
    <FactText label={t('EXAM_GROUP_NAME')} value={GroupName ?? '-'} />
    <Table
      rows={TimeTableArray ?? []}
      columns={[
        { title: t('SUBJECT_NAME'), width: 100, stays: true, cell: (row) => row.SubjectsRef?.subject_name },
        { title: t('MAXIMUM_MARKS'), width: 80, amount: true, cell: (row) => row.max_marks },
        { title: t('MINIMUM_MARKS'), width: 80, amount: true, cell: (row) => row.min_marks },
        { title: t('START_DATE'), width: 100, cell: (row) => dateText(row.start_date, TIME) },
        { title: t('END_DATE'), width: 100, cell: (row) => dateText(row.end_date, TIME) },
      ]}
    />
  </ScrollView>
);

const styles = StyleSheet.create({ page: { padding: 12 } });
