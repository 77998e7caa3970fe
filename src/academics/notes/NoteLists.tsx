/*
 * Shows posted study material to teachers, to the institute's staff and to students. Each screen
 * wraps a list shared with other kinds of posts and gives it the path, the lines of a card and
 * what to hand on when a row is opened; a card line is a text key with its value, which is
 * undefined when the row lacks that reference. All of them add noteDetails, so the files and the
 * video link reach the detail screen. The student's list also sets the header to "Notes", which
 * replaces its title there because the details are spread last.
 */
import { type SceneParams, scenes } from '@/core/scenes';
import { TimelineCard } from '@/ui/TimelineCard';
import { ClassItemList } from '../posts/ClassItemList';
import { InstituteItemList } from '../posts/InstituteItemList';
import { fullTeacherOf, openItem, semesterOf, teacherOf, withFolder } from '../posts/items';
import { TeacherItemList } from '../posts/TeacherItemList';
import { keyword, noteDetails, ownNotes, path } from './notes';

/** The study material that a teacher has posted, and who has seen it. */
export const StudyMaterialTeacherListScreen = ({ title }: { title: string }) => (
  <TeacherItemList
    path={path}
    teacherPath={ownNotes}
    lines={(row) => [
      ['LISTITEM_TEACHERNAME_TEXT', fullTeacherOf(row)],
      ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
      ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
      ['LISTITEM_TOPICNAME_TEXT', row.title, 'whole'],
      ['SEMESTER', semesterOf(row)],
      ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
    ]}
    open={(row) => openItem(title, row, { ...noteDetails(row), stream: row.DepartmentRef?.department_name })}
  />
);

/** The study material of the institute, for a principal, and for an administrator, who starts from a teacher. */
const NotesInstituteList = (launch: SceneParams['acdNotes']) => (
  <InstituteItemList
    launch={launch}
    keyword={keyword}
    path={path}
    add={() => scenes.open('admNotesUpload', launch)}
    lines={(row) => [
      ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
      ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
      ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
      ['SEMESTER', semesterOf(row)],
      ['LISTITEM_TITLE_TEXT', row.title],
    ]}
    open={(row) => openItem('Notes', row, { ...noteDetails(row), Date: row.submission_date })}
  />
);

/**
 * One component under two names, so a change to its cards or details reaches both roles.
 * InstituteItemList tells them apart by the role of the user: SCH_ADMIN gets the administrator's
 * choices, any other role the principal's.
 */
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
