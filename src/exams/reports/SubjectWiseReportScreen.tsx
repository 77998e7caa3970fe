/*
 * Shows the results of a section in one subject, as a table and as a chart of the same rows. The
 * choices fill the form, useReport sends it on submit, and the records of the answer go unchanged
 * to both views. Each row is one student here, so the bars are labelled with names, where the
 * report of a single student labels them with subjects.
 */
import { fullName } from '@/core/login';
import { recordsIn } from '@/core/records';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ReportPage } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import { Table } from '@/ui/Table';
import { TableAndGraph } from '@/ui/TableAndGraph';
import { MarksChart } from './MarksChart';
import type { ExamReportItemRecord } from './marks';
import { selectors } from './selectors';

/**
 * Used for the name column and for the labels of the bars, so a student is called the same in
 * both.
 */
const nameOf = ({ StudentsRef }: ExamReportItemRecord) => fullName(StudentsRef?.first_name, StudentsRef?.last_name);

/** How a section did in one subject of an exam. */
export function SubjectWiseReportScreen() {
  const whose = useWhose();
  const choices = useChoices(selectors.subjectWise, whose);
  const { exam_group_id, class_id, section_id, subject_id } = choices.filter;
  // The form is built anew on each render from the current choices. Exam, class, section and
  // subject all go along, and the records need no reshaping, since Table and MarksChart both take
  // ExamReportItemRecord.
  const { report, asking, ask } = useReport(
    {
      path: 'api/reportcenter/getSubjectsWithExam',
      form: {
        institute_id: whose.institute_id,
        academic_year_id: whose.academic_year_id,
        exam_group_id,
        class_id,
        section_id,
        subject_id,
      },
    },
    ({ data }): ExamReportItemRecord[] => recordsIn(data),
    { title: 'Message' },
  );
  // The page is idle as long as a choice is missing. An empty answer is still a report and leads
  // to the NO_DATA message, while no report at all shows nothing.
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!!choices.missing}
      onSubmit={ask}
      report={
        report &&
        (report.length ? (
          <TableAndGraph
            table={
              <Table
                rows={report}
                columns={[
                  { title: t('SR_NO'), width: 50, cell: (_, at) => at + 1 },
                  { title: t('INFO_FEE_NAME'), width: 120, stays: true, cell: nameOf },
                  { title: t('PROFILE_ADMISSION_NO'), width: 100, cell: (row) => row.StudentsRef?.register_number },
                  { title: t('ATTENDANCE_ROLLNO_TEXT'), width: 70, cell: (row) => row.StudentsRef?.roll_number },
                  {
                    title: t('EXAM_RESULT'),
                    width: 100,
                    // The raw values are joined as they came, without markOf: 42 of 50 with grade
                    // A reads "42/50(A)", and a row with only a maximum reads "-/50(-)". An empty
                    // string isn't replaced, since ?? reacts to null and undefined alone.
                    cell: ({ marks_obtained, total_marks, grade }) =>
                      `${marks_obtained ?? '-'}/${total_marks ?? '-'}(${grade ?? '-'})`,
                  },
                ]}
              />
            }
            graph={<MarksChart title={t('SUBJECTWISEREPORT')} colour="#6978C9" rows={report} label={nameOf} />}
          />
        ) : (
          <MessageView Message={t('NO_DATA')} />
        ))
      }
    />
  );
}
