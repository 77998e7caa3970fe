/*
 * Shows published circulars to staff and students, and gives staff a second tab to publish new
 * ones. The three list screens differ only in path, question, card lines and the field that holds
 * the files; `CircularList` does the asking and drawing for all of them. Pressing a card hands its
 * row to `open`, which renames the fields for the `homeworkmain` scene, so no further request is
 * made here.
 */
import type { Person } from '@/academics/posts/items';
import { fullName } from '@/core/login';
import { askPage } from '@/core/pages';
import { type Fields, withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { PagedRows } from '@/ui/PagedRows';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { SavedTabs } from '@/ui/UploadViewTabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { scenes } from '../scenes';
import { CircularFormV1, principalCirculars, teacherCirculars } from './CircularFormV1';
import { filesOfCircular } from './items';

type Bag = Partial<TileLaunchParams>;

/** One circular as every list receives it. What it refers to may be gone. */
interface CircularRecordV1 {
  title?: string;
  circular_subject: string;
  circular_to: 'employee' | 'student';
  circular_reference_no: string;
  /**
   * May be missing or null, so each use below handles that before formatting or passing it on.
   */
  circular_date?: string | null;
  circular_contents?: string | null;
  /**
   * Files come as one string or as several; `filesOfCircular` takes either.
   */
  circular_attachment?: string | string[] | null;
  mul_attachment?: string | string[] | null;
  EmployeeRef?: Person | null;
  DepartmentRef?: { department_name: string } | null;
  ClassRef?: { class_name: string } | null;
}

interface Props {
  title: string;
  path: string;
  /**
   * Builds the question for one page. Only the teacher's list uses the page number, five rows at a
   * time; the other two ask with ids alone.
   */
  form: (pages: number) => Fields;
  /** The field with its files. */
  files?: 'circular_attachment' | 'mul_attachment';
  lines: (row: CircularRecordV1) => CardLine[];
}

/**
 * These three lines are shared by the lists, which each put them in their own order.
 */
const subject = (row: CircularRecordV1): CardLine => ['LISTITEM_CIRCULARSUBJECT_TEXT', row.circular_subject];
const reference = (row: CircularRecordV1): CardLine => ['LISTITEM_REFRENCE_NO_TEXT', row.circular_reference_no];
const audience = (row: CircularRecordV1): CardLine => ['USER_TYPE_TEXT', row.circular_to];

/**
 * `files` falls back to `circular_attachment` when a list doesn't name a field, as the two staff
 * lists don't. The contents go out twice: as `Subject`, where null becomes undefined, and as
 * `Discription`, unchanged. The date is also sent twice, formatted in `circulerDate` and raw in
 * `UploadDate`.
 */
const open = (header: string, row: CircularRecordV1, files: Props['files'] = 'circular_attachment') =>
  scenes.open('homeworkmain', {
    header,
    Title: row.title,
    Subject: row.circular_contents ?? undefined,
    subject: row.circular_subject,
    referenceNo: row.circular_reference_no,
    circulerDate: row.circular_date ? dateText(row.circular_date, 'DD-MM-YYYY') : undefined,
    Discription: row.circular_contents,
    UploadDate: row.circular_date ?? undefined,
    Firstname: row.EmployeeRef?.first_name,
    Middlename: row.EmployeeRef?.middle_name,
    Lastname: row.EmployeeRef?.last_name,
    TeacherImage: row.EmployeeRef?.employee_image,
    Attachments: filesOfCircular(row[files]),
  });

/**
 * The list has no filter, hence the undefined start value; only the page number changes between
 * questions.
 */
function CircularList({ title, path, form, files, lines }: Props) {
  const list = usePagedList(
    (pages) => askPage<CircularRecordV1>({ path, form: form(pages), accepts: withRows }),
    undefined,
  );
  return (
    <PagedRows
      list={list}
      renderItem={(row) => (
        <TimelineCard
          date={row.circular_date ?? undefined}
          lines={lines(row)}
          onPress={() => open(title, row, files)}
        />
      )}
    />
  );
}

/**
 * The second line of a card follows the audience: a circular to employees shows its department,
 * one to students its class. If the record it refers to is gone, the value is undefined.
 */
function CircularStaffListScreenV1({ title = '' }: Bag) {
  const { employee_id, institute_id } = useWhose();
  return (
    <CircularList
      title={title}
      path={paths.TeacherViewCircular_api}
      form={(pages) => ({ employee_id, institute_id, pages, pageSize: 5 })}
      lines={(row) => [
        subject(row),
        [
          'FILTER_CLASS_TEXT',
          row.circular_to === 'employee' ? row.DepartmentRef?.department_name : row.ClassRef?.class_name,
        ],
        reference(row),
        audience(row),
      ]}
    />
  );
}

/**
 * The principal's list. Its cards name the audience but neither department nor class.
 */
function CircularPlainListScreenV1({ title = '' }: Bag) {
  const { employee_id, institute_id } = useWhose();
  return (
    <CircularList
      title={title}
      path="v1/circular/PrincipalViewCircular"
      form={() => ({ institute_id, employee_id })}
      lines={(row) => [subject(row), audience(row), reference(row)]}
    />
  );
}

/** Staff publish here, and read what has been published. */
export function CircularStaffTabsScreenV1(bag: Bag) {
  // Decides form and list together, so that both tabs belong to the same role. Any other role, or
  // none, gets the teacher's pair.
  const principal = bag.role === 'SCH_PRINCIPAL';
  return (
    <SavedTabs
      upload={() => <CircularFormV1 kind={principal ? principalCirculars : teacherCirculars} />}
      view={() => (principal ? <CircularPlainListScreenV1 {...bag} /> : <CircularStaffListScreenV1 {...bag} />)}
    />
  );
}

/**
 * Asks by the student's class and section, and reads the files from `mul_attachment`. The
 * teacher's name is built only if `EmployeeRef` is there, since reading a name from null would
 * throw.
 */
export function CircularStudentListScreenV1({ title = '' }: Bag) {
  const { class_id, section_id } = useWhose();
  return (
    <CircularList
      title={title}
      path={paths.StudentCircular_api}
      form={() => ({ class_id, section_id })}
      files="mul_attachment"
      lines={(row) => [
        [
          'LISTITEM_TEACHERNAME_TEXT',
          row.EmployeeRef && fullName(row.EmployeeRef.first_name, row.EmployeeRef.last_name),
        ],
        subject(row),
        reference(row),
      ]}
    />
  );
}
