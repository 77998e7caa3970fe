/*
 * Puts together the screens on which an assignment is set. Both forms are shared ones that receive
 * ASSIGNMENT; the teacher's also gets its fields, choices and texts from here. The tabs join that
 * form to the list of what the teacher has set.
 */
import { ErrorAlert } from '@/core/alerts';
import type { SceneParams } from '@/core/scenes';
import { t } from '@/i18n';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { AdminWorkForm } from '../posts/AdminWorkForm';
import { useFreshList } from '../posts/adminForm';
import { TeacherWorkForm, type WorkPart } from '../posts/TeacherWorkForm';
import { taughtChoices } from '../posts/teacherForm';
import { AssignmentTeacherListScreen } from './AssignmentLists';
import { ASSIGNMENT } from './assignments';

/**
 * `as const` keeps the names as literal types, so they can be checked against WorkPart.
 */
const parts: WorkPart[] = [
  ...(['employee_id', 'institute_id', 'title', 'department_id', 'class_id', 'shift_id', 'semester_id'] as const),
  ...(['section_id', 'subject_id', 'uploadpath', 'description', 'notification', 'academic_year_id'] as const),
  'submission_date',
];
/**
 * Built once, outside the component, so every render passes the same object.
 */
const choices = taughtChoices({ stream: { empty: 'No Departments Found', failed: undefined } });

/** A teacher sets an assignment for one class and subject. */
export const AssignmentUploadScreen = () => (
  <TeacherWorkForm
    work={ASSIGNMENT}
    path="api/assignment/TeacherUploadAssignment"
    parts={parts}
    choices={choices}
    title="ASSIGNMENT_TITLE_TEXT"
    sending="PLEASEWAIT_LOADER_ASSIGNMENT"
    untitled={() => t('INSERT_TITLE_ASSIGNMENT')}
    alert={ErrorAlert}
  />
);

/** An administrator sets it on behalf of a teacher. */
export function AssignmentAdminUploadScreen(launch: SceneParams['admAssignmentUpload']) {
  // The hook returns the function that AdminWorkForm receives as `onSent`.
  const openFreshList = useFreshList('admAssignments', ASSIGNMENT.header, launch);
  return <AdminWorkForm work={ASSIGNMENT} onSent={openFreshList} />;
}

/**
 * Both tabs are functions, which leaves it to UploadViewTabs when to create them.
 */
export const AssignmentTeacherTabsScreen = (launch: SceneParams['assignment']) => (
  <UploadViewTabs
    keyword={ASSIGNMENT.keyword}
    upload={() => <AssignmentUploadScreen />}
    view={() => <AssignmentTeacherListScreen {...launch} />}
  />
);
