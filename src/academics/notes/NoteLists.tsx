import { adminChoices, NO_FILTER, principalChoices, teacherChoices } from '@/core/choices';
import { askPage, pagination, staffQuery, useViewCounts } from '@/core/pages';
import { type SceneParams, scenes } from '@/core/scenes';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { FilteredList } from '@/ui/FilteredList';
import { TimelineCard } from '@/ui/TimelineCard';
import { useAddButton } from '@/ui/useAddButton';
import { ClassItemList } from '../items/ClassItemList';
import { instituteBody } from '../items/instituteBody';
import { type AcademicItemRecord, semesterOf, teacherOf, withFolder } from '../items/items';
import { subjectsOfTeacher } from '../items/subjects';
import { keyword, noteDetails, openNote, path } from './notes';

const fullNameOf = ({ EmployeeRef }: AcademicItemRecord) =>
  [EmployeeRef?.first_name, EmployeeRef?.middle_name, EmployeeRef?.last_name].filter(Boolean).join(' ');

/** The study material that a teacher has posted, and who has seen it. */
export function StudyMaterialTeacherListScreen({ title }: { title: string }) {
  const whose = useWhose();
  const query = staffQuery(whose);
  const viewersOf = useViewCounts(`${path}/notificationCount`, 'Employee', query);
  const list = usePagedList(
    (pages, by) =>
      askPage(
        {
          path,
          json: {
            id: whose.user_id,
            filter: {
              department_id: by.stream_id ?? null,
              class_id: by.class_id ?? null,
              section_id: by.section_id ?? null,
              subject_id: by.subject_id ?? null,
              shift_id: by.shift_id ?? null,
              semester_id: by.semesters ? (by.semester_id ?? null) : undefined,
            },
            pagination: pagination(pages),
            query,
            login_type: 'Employee',
            search: '',
          },
        },
        { read: withFolder },
      ),
    NO_FILTER,
    { delay: 1000 },
  );
  return (
    <FilteredList
      list={list}
      choices={teacherChoices}
      renderItem={(row) => (
        <TimelineCard
          date={row.created_at}
          lines={[
            ['LISTITEM_TEACHERNAME_TEXT', fullNameOf(row)],
            ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
            ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
            ['LISTITEM_TOPICNAME_TEXT', row.title, 'whole'],
            ['SEMESTER', semesterOf(row)],
            ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
          ]}
          viewers={viewersOf(row)}
          onPress={() => openNote(row, { header: title, stream: row.DepartmentRef?.department_name })}
        />
      )}
    />
  );
}

/** The study material of the institute, for a principal, and for an administrator, who starts from a teacher. */
function NotesInstituteList(launch: SceneParams['acdNotes']) {
  const whose = useWhose();
  const permission = usePermissions(keyword);
  useAddButton(launch, permission.of('NOTES_Create'), () => scenes.open('admNotesUpload', launch));
  const viewersOf = useViewCounts(
    `${path}/notificationCount`,
    'Principal',
    staffQuery({ ...whose, employee_id: undefined }),
  );
  const list = usePagedList(
    (pages, by) => askPage({ path, json: instituteBody(whose, pages, by) }, { read: withFolder }),
    NO_FILTER,
    { delay: 1000 },
  );
  return (
    <FilteredList
      list={list}
      choices={whose.role === 'SCH_ADMIN' ? { ...adminChoices, subject: subjectsOfTeacher } : principalChoices}
      permission={permission.of('NOTES_Show')}
      renderItem={(row) => (
        <TimelineCard
          date={row.created_at}
          lines={[
            ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
            ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
            ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
            ['SEMESTER', semesterOf(row)],
            ['LISTITEM_TITLE_TEXT', row.title],
          ]}
          viewers={viewersOf(row)}
          onPress={() => openNote(row, { header: 'Notes', Date: row.submission_date })}
        />
      )}
    />
  );
}

export { NotesInstituteList as StudyMaterialAdminListScreen, NotesInstituteList as StudyMaterialPrincipalListScreen };

/** The study material of a student's class. */
export const StudyMaterialStudentListScreen = ({ title }: { title: string }) => (
  <ClassItemList
    title={title}
    keyword={keyword}
    path={path}
    bySubject
    read={withFolder}
    renderItem={(row, open) => (
      <TimelineCard
        date={row.created_at}
        lines={[
          ['LISTITEM_TEACHERNAME_TEXT', teacherOf(row)],
          ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
          ['LISTITEM_TOPICNAME_TEXT', row.title],
          ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
          ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
          ['SHIFT_NAME', row.ShiftRef?.shift_name],
        ]}
        onPress={open}
      />
    )}
    details={(row) => ({ ...noteDetails(row), header: 'Notes' })}
  />
);
