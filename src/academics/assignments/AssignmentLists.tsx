/*
 * Lists assignments for teachers, for principals and administrators, and for students. Each screen
 * gives a shared list the keyword and path of ASSIGNMENT and leads to the same scene,
 * `assignmentDetails`. What that scene receives is built by the function of the same name from the
 * row, the launch parameters and the signed-in person, and each screen then adds or replaces what
 * its readers need.
 */
import { pickLists } from '@/core/choiceRequests';
import { type SceneParams, scenes } from '@/core/scenes';
import { useWhose } from '@/core/whose';
import { TimelineCard } from '@/ui/TimelineCard';
import { ClassItemList } from '../posts/ClassItemList';
import { InstituteItemList } from '../posts/InstituteItemList';
import { fullTeacherOf, withFolder } from '../posts/items';
import { dayFirst } from '../posts/kinds';
import { TeacherItemList } from '../posts/TeacherItemList';
import { ASSIGNMENT, assignmentDetails, staffLines } from './assignments';

const { keyword, path } = ASSIGNMENT;

/** The assignments that a teacher has set. */
export function AssignmentTeacherListScreen(launch: SceneParams['assignment']) {
  // Keys after the spread win, so `Attachments` is the row's own value whatever
  // `assignmentDetails` put there.
  const whose = useWhose();
  return (
    <TeacherItemList
      {...ASSIGNMENT}
      open={(row) =>
        scenes.open('assignmentDetails', {
          ...assignmentDetails(row, launch, whose),
          Attachments: row.attachments,
          ServerTimeZone: launch.ServerTimeZone,
          Departments: whose.departments,
          EmployeeId: whose.employee_id,
        })
      }
    />
  );
}

/**
 * Where the choice of a class gets its entries: the path and the form of the shared request.
 */
const choicesOfAdmin = { class: { path: pickLists.classes.path, json: pickLists.classes.form } };

/** The assignments of all teachers, for a principal, and for an administrator, who starts from a teacher. */
function AssignmentInstituteList(launch: SceneParams['acdAssignment']) {
  // Serves both roles and tells them apart only when a row is opened. For a principal the
  // departments are added and the shift is set to undefined, which removes its line from the
  // details card; for anyone else the condition is false and spreads nothing.
  const whose = useWhose();
  return (
    <InstituteItemList
      launch={launch}
      keyword={keyword}
      path={path}
      add={() => scenes.open('admAssignmentUpload', launch)}
      choices={choicesOfAdmin}
      lines={(row) => staffLines(row, ['SHIFT_NAME', row.ShiftRef?.shift_name])}
      open={(row) =>
        scenes.open('assignmentDetails', {
          ...assignmentDetails(row, launch, whose),
          ServerTimeZone: launch.ServerTimeZone,
          ...(whose.role === 'SCH_PRINCIPAL' && { Departments: whose.departments, shift: undefined }),
        })
      }
    />
  );
}

/**
 * One component under two names, so a change to it reaches both roles.
 */
export {
  AssignmentInstituteList as AssignmentAdminListScreen,
  AssignmentInstituteList as AssignmentPrincipalListScreen,
};

/** The assignments of a student's class. */
export function AssignmentStudentListScreen(launch: SceneParams['assignstd']) {
  // A student's details lead to the hand-in form, which is given all of these parameters. Hence
  // the additions in `open`: the ids come from the signed-in person and the names from the launch
  // parameters.
  const whose = useWhose();
  const { class_id, section_id, student_id } = whose;
  return (
    <ClassItemList
      title={launch.title}
      keyword={keyword}
      path={path}
      bySubject
      refreshesAll
      read={withFolder}
      renderItem={(row, open) => (
        <TimelineCard
          date={row.created_at}
          lines={[
            ['LISTITEM_TEACHERNAME_TEXT', fullTeacherOf(row)],
            ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
            ['ASSIGNMENT_TITLE_TEXT', row.title],
            ['Submission_Date', dayFirst(row.submission_date)],
          ]}
          onPress={open}
        />
      )}
      open={(row) =>
        scenes.open('assignmentDetails', {
          ...assignmentDetails(row, launch, whose),
          assignment_id: row.id,
          student_id,
          class_id,
          section_id,
          student_firstname: launch.fname,
          student_lastname: launch.lname,
        })
      }
    />
  );
}
