/*
 * Shows what the year costs each student of a chosen section, as a table and a line graph. The
 * choices go into the request, and submitting sends it through `ask`. The reply is turned into
 * rows that already carry their `Amount`, and both views read that same list, so they can't show
 * different figures. The page stays idle until a section is chosen.
 */
import { sendPages } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { ReportPage } from '@/ui/ReportPage';
import { Table } from '@/ui/Table';
import { TableAndGraph } from '@/ui/TableAndGraph';
import { feeOf, type StudentFeeStructureReportRow } from './figures';
import { feeHeadChoices, nameOf } from './sections';

/** What the year costs each student of a section. */
export function FeeStudentWiseGraphScreen() {
  const whose = useWhose();
  const choices = useChoices(feeHeadChoices, whose);
  const { stream_id, class_id, section_id, fees_head_id } = choices.filter;
  // The body names page 1 and a page size of 10, and `sendPages` is what sends it. The chosen fee
  // head goes into the request alone: `feeOf` picks fees by the student's category and doesn't
  // look at the head.
  const { report, asking, ask } = useReport(
    {
      path: 'api/feescollectionreport/getStudentWiseFeesStructureForReportUsingCondition',
      base: 'API_BASE_LOCAL_URL',
      json: {
        academic_year_id: whose.academic_year_id,
        class_id,
        institute_id: whose.institute_id,
        pageSize: 10,
        pages: 1,
        section_id,
        stream_id,
        fees_head_id,
      },
    },
    (reply) => {
      const students: StudentFeeStructureReportRow[] = recordsIn(reply.data);
      // An empty reply is told in an alert, because the page draws nothing for a report of length
      // 0.
      if (!students.length) showAlert({ text: t('Record_Not_found') });
      // A student of category 2, whose class has fees of 500 and 300 for category 2 and 900 for
      // category 1, gets an `Amount` of 800. Ids are compared as numbers, so '2' matches 2, while
      // a student without a category matches no fee.
      return students.map((student) => ({ ...student, Amount: feeOf(student) }));
    },
    { by: sendPages },
  );
  const amount = `${t('AMOUNT')}(${t('CURRENCY_LOGO')})`;
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!section_id}
      onSubmit={ask}
      report={
        report &&
        report.length > 0 && (
          <TableAndGraph
            table={
              <Table
                columns={[
                  { title: t('FILTER_STREAM_TEXT'), width: 66, cell: (row) => row.DepartmentRef?.department_name },
                  { title: t('FILTER_CLASS_TEXT'), width: 54, cell: (row) => row.ClassRef?.class_name },
                  { title: t('FILTER_SECTION_TEXT'), width: 58, cell: (row) => row.SectionRef?.section_name },
                  { title: t('ATTENDANCE_STUDENTNAME_TEXT'), width: 88, cell: nameOf },
                  { title: amount, width: 72, amount: true, cell: (row) => row.Amount },
                ]}
                rows={report}
              />
            }
            graph={
              <ChartCard title={t('Student_Wise_Fee_Report')}>
                <SeriesChart
                  kind="lines"
                  caption={amount}
                  axis={t('ATTENDANCE_STUDENTNAME_TEXT')}
                  series={[
                    {
                      name: t('Student_Wise_Fee_Report'),
                      colour: 'rgb(0,204,113)',
                      points: report.map((row) => ({ label: nameOf(row), value: row.Amount })),
                    },
                  ]}
                />
              </ChartCard>
            }
          />
        )
      }
    />
  );
}
