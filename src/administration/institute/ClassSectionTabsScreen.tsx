/*
 * Shows the classes and the sections of an institute as two tabs, each with its own view
 * permission. Whichever list is opened takes the institute and departments from useWhose, asks the
 * server for ten records at a time through usePagedList, and draws a fact card for every row. The
 * two lists share no state; they have separate requests and record types, with the fields of Setup
 * in common.
 */
import { askPage } from '@/core/pages';
import { isOne } from '@/core/records';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { Fact, FactCard } from '@/ui/Facts';
import { ListBand } from '@/ui/ListBand';
import { PagedRows } from '@/ui/PagedRows';
import { Tabs } from '@/ui/Tabs';

interface Setup {
  DepartmentRef?: { department_name?: string } | null;
  ShiftRef?: { shift_name?: string } | null;
  /**
   * Arrives as a number or as text. The class list turns it into a string to look it up in
   * SEMESTERS, the section list hands it to isOne.
   */
  semester_enable?: string | number | null;
}

interface ClassSetupRecord extends Setup {
  class_name?: string;
  code?: string | number | null;
  syllabusNameRef?: { syllabus_name?: string } | null;
  minimum_attendance_percentage?: string | number | null;
}

interface SectionSetupRecord extends Setup {
  section_name?: string;
  SemesterRef?: { semester_name?: string } | null;
  max_num_students?: string | number | null;
}

/**
 * Looked up by String(semester_enable), so 1 and '1' both give 'Yes'. A null turns into the key
 * 'null', which has no entry, and the card line gets undefined.
 */
const SEMESTERS: Record<string, string> = { 0: 'No', 1: 'Yes' };

/** The classes and the sections of an institute. */
export function ClassSectionTabsScreen() {
  const onFailure = (text: string) => showAlert({ text });
  const classes = usePermissions('COURSE', { onFailure });
  const sections = usePermissions('BATCH', { onFailure });
  return (
    <Tabs
      tabs={[
        {
          title: t('FILTER_CLASS_TEXT'),
          permission: classes.of('COURSE_View'),
          render: () => <ClassListScreen />,
        },
        {
          title: t('FILTER_SECTION_TEXT'),
          permission: sections.of('BATCH_View'),
          render: () => <SectionListScreen />,
        },
      ]}
    />
  );
}

function ClassListScreen() {
  const { institute_id, departments } = useWhose();
  // The departments travel inside one form field, so they are sent as JSON text: [3, 5] becomes
  // '[3,5]'.
  const list = usePagedList(
    (pages) =>
      askPage<ClassSetupRecord>({
        path: 'api/class/getClassWithInstituteWisePrincipal_mobile',
        form: { department_id: JSON.stringify(departments), institute_id, pages, pageSize: 10 },
      }),
    undefined,
  );
  // The band is left out while there are no rows, and its count is the number of rows held by the
  // list, not a total told by the server. A class code of null, '' or the number 0 shows '-',
  // while the text '0' stays as it is.
  return (
    <PagedRows
      list={list}
      threshold={0.5}
      head={
        list.rows.length > 0 && <ListBand title="LIST_OF_CLASS_TEXT" total="Total_Class" count={list.rows.length} />
      }
      renderItem={(row) => (
        <FactCard
          lines={[
            ['PROFILE_DEPARMTMENT_NAME', row.DepartmentRef?.department_name],
            ['SHIFT_NAME', row.ShiftRef?.shift_name],
            ['CLASS_NAME_TEXT', row.class_name],
            ['SEMESTER', SEMESTERS[String(row.semester_enable)]],
            ['CLASS_CODE_TEXT', row.code || '-'],
            ['SyllabusHeader', row.syllabusNameRef?.syllabus_name],
          ]}
        >
          <Fact label={`${t('MIN_PERCENT_DAYS_TEXT')}(%)`} value={row.minimum_attendance_percentage || '-'} />
        </FactCard>
      )}
    />
  );
}

function SectionListScreen() {
  const { institute_id, departments } = useWhose();
  const list = usePagedList(
    (page) =>
      askPage<SectionSetupRecord>({
        path: 'api/section/getSectionWithInstituteWisePrincipal_mobile',
        form: { department_id: JSON.stringify(departments), institute_id, page, pageSize: 10 },
      }),
    undefined,
  );
  // The SEMESTER line means something else than on the class card: here it is the semester's name,
  // given when isOne accepts semester_enable, and '-' otherwise.
  return (
    <PagedRows
      list={list}
      head={list.rows.length > 0 && <ListBand title="LIST_OF_SECTION" total="Total_Section" count={list.rows.length} />}
      renderItem={(row) => (
        <FactCard
          lines={[
            ['SECTION_NAME_TEXT', row.section_name],
            ['PROFILE_DEPARMTMENT_NAME', row.DepartmentRef?.department_name],
            ['SHIFT_NAME', row.ShiftRef?.shift_name],
            ['SEMESTER', isOne(row.semester_enable) ? row.SemesterRef?.semester_name : '-'],
            ['TOTAL_STUDENT_TEXT', row.max_num_students],
          ]}
        />
      )}
    />
  );
}
