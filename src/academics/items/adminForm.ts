import dayjs from 'dayjs';
import { type Choice, type ChoiceLists, pickLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { type PickList, tellAll, tellFailure } from '@/core/pickList';
import { type SceneParams, scenes } from '@/core/scenes';
import { type TextKey, t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import type { Draft } from './PostForm';

/** What an administrator's screen hands to its form. */
export type AdminFormProps = Omit<SceneParams['admClassworkTabs'], 'Employee_ID'> & { Employee_ID?: Id };

/** The chain of choices of a form in the form kit's manner: its requests tell their failures themselves. */
export const formChoices: ChoiceLists = {
  stream: { ...pickLists.streams, tell: tellFailure },
  shift: { ...pickLists.shifts, tell: tellFailure },
  class: { path: pickLists.classes.path, json: ['institute_id', 'shift_id', 'stream_id'], tell: tellAll },
  section: { path: pickLists.batches.path, json: ['institute_id', 'class_id'], tell: tellAll },
  subject: {
    path: pickLists.taughtSubjects.path,
    json: ['academic_year_id', 'class_id', 'employee_id', 'institute_id', 'section_id'],
    tell: tellAll,
  },
};

export const teachers: PickList = {
  path: 'api/employee/getOneEmployeeWithinInstituteID',
  json: ['institute_id'],
  also: { status: 1 },
  tell: tellAll,
};

/** The same chain from the teacher on whose behalf an administrator posts. */
export const formChoicesOfTeacher: ChoiceLists = { employee: teachers, ...formChoices };

export const warn = (text: string) => showAlert({ title: 'Warning', text });

/** What an administrator's forms have in common, for `PostForm`. */
export const adminForm = ({ InstituteID, academic_year_id }: AdminFormProps) => ({
  choices: formChoicesOfTeacher,
  place: { institute_id: InstituteID, academic_year_id },
  starred: true,
  unchosen: ({ prompt }: Choice) => t(prompt),
  untitled: () => t('TITLE'),
  empty: () => 'Either Attach File Or Add Description',
  alert: warn,
});

/** The parts of the request that say whom it is for, and those that say who sends it, in their order. */
export const audienceParts = ({ ids }: Draft) => ({
  employee_id: ids.employee_id,
  shift_id: ids.shift_id,
  class_id: ids.class_id,
  subject_id: ids.subject_id,
  section_id: ids.section_id,
});
export const senderParts = ({ academic_year_id, InstituteID, USER_ROLES_ID, userid }: AdminFormProps) => ({
  academic_year_id,
  institute_id: InstituteID,
  user_roles_id: USER_ROLES_ID,
  user_id: userid,
});

/** The notification for what an administrator posts; `indent` is how the server has always had its second line. */
export const adminNotification = (what: string, { title, subject }: Draft, indent = 12) =>
  `<p>School Admin has Uploaded the ${what}- ${title} for Subject\n${' '.repeat(indent)}${subject}  on  ${dayjs().format('ddd MMM DD YYYY')}.</p>`;

/** After a form's work is done, a fresh list lies over the academic menu, to which its way back leads. */
export const openFreshList = (
  list: 'admSyllabus' | 'admNotes' | 'admLessons',
  title: TextKey,
  launch: SceneParams['admLessons'],
) => scenes.openOver('academic', list, { ...launch, title: t(title) });
