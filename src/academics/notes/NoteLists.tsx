import { adminChoices, filterFields, principalChoices, teacherChoices } from '@/core/choices';
import type { TileScenes } from '@/core/launchParams';
import { askPage, countsBody, pagination, useViewCounts } from '@/core/pages';
import { type SceneParams, scenes } from '@/core/scenes';
import { usePermissions } from '@/core/usePermissions';
import { cardRows, dateBubble } from '@/ui/cardRows';
import { StaffList } from '@/ui/StaffList';
import { useAddButton } from '@/ui/useAddButton';
import { instituteBody } from '../items/instituteBody';
import { type AcademicItemRecord, semesterOf } from '../items/items';
import { type ReaderLaunch, StudentItemList } from '../items/StudentItemList';
import { subjectsOfTeacher } from '../items/subjects';
import { keyword, noteDetails, openNote, path } from './notes';

const nameOf = ({ EmployeeRef: { first_name, middle_name, last_name } }: AcademicItemRecord) =>
  [first_name, middle_name, last_name].filter(Boolean).join(' ');

/** The study material that a teacher has posted, and who has seen it. */
export function StudyMaterialTeacherListScreen(launch: TileScenes['studymaterial']) {
  const { title, academic_year_id, Institute_ID, userid, Employee_ID, Departments } = launch;
  const query = {
    institute_id: Institute_ID,
    academic_year: academic_year_id,
    users_id: userid,
    employee_id: Employee_ID,
    department_id: Departments,
  };
  const viewedBy = useViewCounts(`${path}/notificationCount`, countsBody('Employee', query));
  return (
    <StaffList<AcademicItemRecord>
      choices={teacherChoices}
      place={{ employee_id: Employee_ID, institute_id: Institute_ID, academic_year_id }}
      delay={1000}
      viewedBy={viewedBy}
      page={(pages, by) =>
        askPage({
          path,
          json: {
            id: userid,
            filter: filterFields(by, null),
            pagination: pagination(pages),
            query,
            login_type: 'Employee',
            search: '',
          },
        })
      }
      card={(row) => ({
        ...dateBubble(row.created_at),
        ...cardRows(
          ['LISTITEM_TEACHERNAME_TEXT', nameOf(row)],
          ['LISTITEM_CLASS_TEXT', row.ClassRef.class_name],
          ['LISTITEM_SECTION_TEXT', row.SectionRef.section_name],
          ['LISTITEM_SUBJECT_TEXT', row.SubjectRef.subject_name],
          ['LISTITEM_TOPICNAME_TEXT', row.title],
          ['SEMESTER', semesterOf(row)],
        ),
      })}
      onOpen={(row) => openNote(row, { header: title, stream: row.DepartmentRef?.department_name })}
    />
  );
}

/** The study material of the institute, for a principal, and for an administrator, who starts from a teacher. */
function NotesInstituteList(launch: SceneParams['acdNotes']) {
  const { InstituteID: institute_id, userid, academic_year_id, USER_ROLES_ID, Departments, Employee_ID, role } = launch;
  const admin = role === 'SCH_ADMIN';
  const permission = usePermissions({ keyword, Institute_ID: institute_id, USER_ROLES_ID });
  useAddButton(launch, permission.of('NOTES_Create'), () => scenes.open('admNotesUpload', launch));
  const viewedBy = useViewCounts(
    `${path}/notificationCount`,
    countsBody('Principal', {
      academic_year: academic_year_id,
      institute_id,
      users_id: userid,
      department_id: Departments,
    }),
  );
  return (
    <StaffList<AcademicItemRecord>
      choices={admin ? { ...adminChoices, subject: subjectsOfTeacher } : principalChoices}
      place={{ employee_id: admin ? undefined : Employee_ID, institute_id, academic_year_id }}
      delay={1000}
      permission={permission.of('NOTES_Show')}
      viewedBy={viewedBy}
      page={(pages, by) => askPage({ path, json: instituteBody(launch, pages, by) })}
      card={(row) => ({
        ...dateBubble(row.created_at),
        ...cardRows(
          ['LISTITEM_SUBJECT_TEXT', row.SubjectRef.subject_name],
          ['LISTITEM_CLASS_TEXT', row.ClassRef.class_name],
          ['LISTITEM_SECTION_TEXT', row.SectionRef.section_name],
          ['LISTITEM_TITLE_TEXT', row.title],
          ['SEMESTER', semesterOf(row)],
        ),
      })}
      onOpen={(row) => openNote(row, { header: 'Notes', Date: row.submission_date })}
    />
  );
}

export { NotesInstituteList as StudyMaterialAdminListScreen, NotesInstituteList as StudyMaterialPrincipalListScreen };

/** The study material of a student's class. */
export const StudyMaterialStudentListScreen = (launch: ReaderLaunch) => (
  <StudentItemList
    launch={launch}
    keyword={keyword}
    path={path}
    bySubject
    card={(row) =>
      cardRows(
        ['LISTITEM_TEACHERNAME_TEXT', `${row.EmployeeRef.first_name} ${row.EmployeeRef.last_name}`],
        ['LISTITEM_SUBJECT_TEXT', row.SubjectRef.subject_name],
        ['LISTITEM_TOPICNAME_TEXT', row.title],
        ['SHIFT_NAME', row.ShiftRef?.shift_name ?? '-'],
        ['LISTITEM_CLASS_TEXT', row.ClassRef.class_name],
        ['LISTITEM_SECTION_TEXT', row.SectionRef.section_name],
      )
    }
    details={(row) => ({ ...noteDetails(row), header: 'Notes' })}
  />
);
