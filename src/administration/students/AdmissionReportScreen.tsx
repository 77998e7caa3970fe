/*
 * Charts new against regular students for each class, and lists the students of a section once one
 * is chosen. After the permission gate, Report asks for the whole institute on mount and again,
 * with the chosen class and section, when the user submits. The pickers' filter is the shared
 * state: it fills the report's form and also decides whether SectionStudents is shown, which loads
 * its own list.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import type { ChoiceLists } from '@/core/choices';
import { shownName } from '@/core/login';
import { askPage, rowsAlone } from '@/core/pages';
import { tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { FactCard } from '@/ui/Facts';
import { ListBand } from '@/ui/ListBand';
import { Retry } from '@/ui/PagedRows';
import { ReportPage } from '@/ui/ReportPage';
import { ListFooterSpinner, MessageView } from '@/ui/status';
import { Gate } from '@/ui/Tabs';
import { type AdmissionReportRecord, admissionsOf } from './admissions';
import type { StudentRecord } from './students';

/**
 * Common to both pickers, so that they accept and report answers in the same way.
 */
const plain = { accepts: withRows, tell: tells.nothing };

const lists = (departments: unknown): ChoiceLists => ({
  class: {
    path: 'api/common/getClassWithInstituteWisePrincipal_mobile',
    form: ['institute_id'],
    also: { department_id: JSON.stringify(departments) },
    ...plain,
  },
  semester: undefined,
  section: {
    path: 'api/task/getSectionFromClassidForTaskapi',
    form: ['institute_id', 'class_id'],
    ...plain,
    // Lifts the section's id and nested name to the top level: { section_id: 7, SectionRef: {
    // section_name: 'A' } } becomes { id: 7, section_name: 'A' }. A null SectionRef leaves the
    // name undefined.
    rows: (rows: any[]) =>
      rows.map(({ section_id, SectionRef }) => ({ id: section_id, section_name: SectionRef?.section_name })),
  },
});

export function AdmissionReportScreen() {
  const permission = usePermissions('STUDENT_LIST');
  // Report is created inside the callback, so its requests cannot start before the gate renders
  // it.
  return <Gate permission={permission.of('STUDENT_LIST_Show')} render={() => <Report />} />;
}

/** New students and old ones, class by class: of the whole institute, until somebody narrows it. */
function Report() {
  const whose = useWhose();
  const choices = useChoices(lists(whose.departments), whose);
  // An empty string stands for "not chosen". Both are sent that way in the form, and the check
  // before SectionStudents compares with the same ''.
  const { class_id = '', section_id = '' } = choices.filter;
  const {
    last: report,
    why,
    asking,
    ask,
  } = useReport(
    {
      path: 'api/admissions/getAdmissionReport',
      form: {
        institute_id: whose.institute_id,
        academic_year_id: whose.academic_year_id,
        class_id,
        section_id,
        stream_id: '',
      },
      ...rowsAlone,
    },
    ({ data }): AdmissionReportRecord[] => recordsIn(data),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the whole institute, once
  useEffect(ask, []);

  // Both series are mapped from the same rows in the same order, so their points match class by
  // class. A row without a class name is labelled '-', and before the first answer the list is
  // empty.
  const points = (which: 'fresh' | 'regular') =>
    (report ?? []).map((row) => ({ label: String(row.ClassRef?.class_name ?? '-'), value: admissionsOf(row)[which] }));
  // An empty report is still truthy, so NO_DATA appears for an answer without rows but not while
  // there is no answer yet. The key of SectionStudents joins both ids, as in '7 3', so another
  // choice mounts a fresh list; the space keeps 1 and 23 apart from 12 and 3.
  return (
    <ReportPage
      // The whole institute is a report too: only a class leads on to its sections.
      choices={{ ...choices, missing: choices.chosen.class && choices.missing }}
      asking={asking}
      onSubmit={ask}
      why={why}
      report={
        <View>
          {report &&
            (report.length ? (
              <ChartCard title="Total Students">
                <SeriesChart
                  caption={t('StudentListHeader')}
                  axis={t('FILTER_CLASS_TEXT')}
                  series={[
                    { name: 'New Student', colour: 'rgb(229,121,48)', points: points('fresh') },
                    { name: 'Regular Student', colour: 'rgb(91,150,207)', points: points('regular') },
                  ]}
                />
              </ChartCard>
            ) : (
              <MessageView Message={t('NO_DATA')} />
            ))}
          {section_id !== '' && <SectionStudents key={`${class_id} ${section_id}`} form={{ class_id, section_id }} />}
        </View>
      }
    />
  );
}

/** Who learns in the chosen section. */
function SectionStudents({ form }: { form: object }) {
  // Names its own base for the address, unlike the other requests here. The ids are fixed for the
  // life of the component, because its key changes with them.
  const list = usePagedList(
    () =>
      askPage<StudentRecord>({
        path: 'v1/admissions/PrincipalViewStudentList',
        base: 'API_BASE_LIVE_URL',
        form: { ...form },
        ...rowsAlone,
      }),
    undefined,
  );
  // Failure and waiting are dealt with before the rows are read, so the band does not show a count
  // of 0 for a list that has yet to arrive.
  if (list.failed) return <Retry list={list} />;
  if (list.asking) return <ListFooterSpinner Disabled />;
  const students = recordsIn(list.rows);
  return (
    <>
      <ListBand title="LIST_OF_STUDENTS_TEXT" total="Total_Students" count={students.length} />
      {students.map(({ id, first_name, last_name }) => (
        <FactCard key={id} title={shownName(first_name, last_name)} />
      ))}
    </>
  );
}
