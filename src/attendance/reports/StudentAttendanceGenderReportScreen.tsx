/*
 * Fetches the attendance of one section over a date range and draws it as two pies, one for the
 * male and one for the female students. The section choices and the range go into the request
 * form, and the reply is split into two lists of students. Each card reduces its own list with
 * meanShares, so one group can have its pie while the other shows the no-data message.
 */
import { recordsIn } from '@/core/records';
import { byStatus } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { PieChart } from '@/ui/charts/PieChart';
import { RangePickers, ReportPage, useRange } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import { sectionLists } from './choices';
import { type Entry, meanShares } from './figures';

type Students = { StudentAttendance?: Entry[] }[];

/** How many of the boys and of the girls of a section were there. */
export function StudentAttendanceGenderReportScreen() {
  const [range, setRange] = useRange();
  const whose = useWhose();
  const choices = useChoices(sectionLists(), whose);
  const { stream_id, class_id, section_id, semester_id, semesters } = choices.filter;
  // semester_id is sent only when the filter says that there are semesters; otherwise it is
  // undefined, whatever the filter holds for it.
  const { report, asking, ask } = useReport(
    {
      path: 'api/studentattendance/getreportbygender',
      form: {
        institute_id: whose.institute_id,
        academic_year_id: whose.academic_year_id,
        stream_id,
        class_id,
        section_id,
        todate: range.todate,
        fromdate: range.fromdate,
        semester_id: semesters ? semester_id : undefined,
      },
      accepts: byStatus,
    },
    (reply): { male: Students; female: Students } => ({
      male: recordsIn(reply.dataMale),
      female: recordsIn(reply.dataFemale),
    }),
  );

  // The page is idle until a section is chosen. One message stands for the whole report only if
  // both lists are empty.
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!section_id}
      onSubmit={ask}
      report={
        report &&
        (report.male.length || report.female.length ? (
          <>
            <GenderCard title={t('MALE_STUDENT_GRAPH')} students={report.male} colours={['#47B39C', '#FFC154']} />
            <GenderCard title={t('FEMALE_STUDENT_GRAPH')} students={report.female} colours={['#288EEB', '#FD6787']} />
          </>
        ) : (
          <MessageView Message={t('NO_DATA')} />
        ))
      }
    >
      <RangePickers range={range} onChange={setRange} />
    </ReportPage>
  );
}

function GenderCard({ title, students, colours }: { title: string; students: Students; colours: [string, string] }) {
  // meanShares divides by the number of students, so an empty list must not reach it: 0 / 0 would
  // give NaN. A student without marked entries counts with 0 and 0, so the slices need not add up
  // to 100: one student always present and one without entries give 50 and 0.
  const { present, absent } = students.length ? meanShares(students) : { present: 0, absent: 0 };
  return (
    <ChartCard title={title}>
      {present + absent > 0 ? (
        <PieChart
          slices={[
            { name: 'Present', value: present, colour: colours[0] },
            { name: 'Absent', value: absent, colour: colours[1] },
          ]}
        />
      ) : (
        <MessageView Message={t('NO_DATA')} />
      )}
    </ChartCard>
  );
}
