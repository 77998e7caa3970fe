/*
 * Sets up the shared `AdminWorkForm` for each kind of work; homework keeps the form's own choices.
 */
import { AdminWorkForm } from '../posts/AdminWorkForm';
import { formChoicesOfTeacher, teachers } from '../posts/adminForm';
import { CLASSWORK, HOMEWORK } from './works';

/**
 * `employee` follows the spread so that this prompt replaces any entry of that name.
 */
const classworkChoices = {
  ...formChoicesOfTeacher,
  employee: { from: teachers, prompt: 'PICKER_SELECT_TEACHER' },
} as const;

export const HomeworkAdminUploadScreen = () => <AdminWorkForm work={HOMEWORK} />;
export const ClassworkAdminUploadScreen = () => <AdminWorkForm work={CLASSWORK} choices={classworkChoices} />;
