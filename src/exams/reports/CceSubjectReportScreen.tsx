/*
 * Turns the choices of a class into a chart of credit points, one point for each record that comes
 * back. The choices fill the forms, useReport sends the main request through withOthers, and its
 * answer is read into rows for the chart. Section and subject go into one side request only, so
 * they don't change what is drawn.
 */
import { decimal } from '@/core/amounts';
import { fullName } from '@/core/login';
import { recordsIn } from '@/core/records';
import { type Request, send, withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { ReportPage } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import { selectors } from './selectors';

/**
 * Either part may be missing or null: the name is then read through optional chaining, and the
 * points go through decimal() before they are drawn.
 */
interface CreditRow {
  StudentRef?: { first_name?: string; last_name?: string } | null;
  credit_points?: string | number | null;
}

/** The credit points of a class. What was chosen below the class only travels along. */
export function CceSubjectReportScreen() {
  const whose = useWhose();
  const choices = useChoices(selectors.cceSubject, whose);
  const { class_id = '', stream_id = '', section_id = '', subject_id = '' } = choices.filter;
  const { institute_id } = whose;
  const ofClass = { class_id, department_id: stream_id, institute_id };
  // Stands in for the plain send of useReport. The two side requests start first but aren't
  // awaited, so neither can delay the report; the main answer alone is returned and read.
  const withOthers = (request: Request) => {
    void send({ path: 'api/reportcenter/getAllSubjectsWithinExam', form: { ...ofClass, section_id, subject_id } });
    void send({ path: 'api/reportcenter/getStudents', form: ofClass });
    return send(request);
  };
  const { report, asking, ask } = useReport(
    {
      path: 'api/reportcenter/fetchAll/',
      form: { class_id, institute_id, grade_for: 'Individual', stream_id },
      accepts: withRows,
    },
    ({ data }): CreditRow[] => recordsIn(data),
    { by: withOthers },
  );
  // Nothing is shown while there is no report. An empty array counts as a report, which is how the
  // NO_DATA message is reached. In the title, a class without a name is filtered out, so no
  // separator is left hanging.
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      onSubmit={ask}
      report={
        report &&
        (report.length ? (
          <ChartCard title={[t('CREDIT_POINTS'), choices.nameOf('class')].filter(Boolean).join(' · ')}>
            <SeriesChart
              caption={t('CREDIT_POINTS')}
              axis={t('StudentListHeader')}
              series={[
                {
                  name: t('CREDIT_POINTS'),
                  colour: '#6978C9',
                  points: report.map(({ StudentRef, credit_points }) => ({
                    label: fullName(StudentRef?.first_name, StudentRef?.last_name),
                    value: decimal(credit_points),
                  })),
                },
              ]}
            />
          </ChartCard>
        ) : (
          <MessageView Message={t('NO_DATA')} />
        ))
      }
    />
  );
}
