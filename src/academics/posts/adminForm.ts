import dayjs from 'dayjs';
import { pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { type PickList, tells } from '@/core/pickList';
import { save } from '@/core/saving';
import { type SceneParams, scenes, useScene } from '@/core/scenes';
import { bySuccess, type Request } from '@/core/server';
import type { Choice } from '@/core/useChoices';
import type { Whose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import type { Draft } from './PostForm';
import { taughtSubjects } from './subjects';

/** The chain of choices of a form that tells under a title why a list can't be had. */
export const formChoices = {
  stream: { ...pickLists.streams, tell: tells.error },
  shift: { ...pickLists.shifts, tell: tells.error },
  class: { path: pickLists.classes.path, json: ['institute_id', 'shift_id', 'stream_id'], tell: tells.titled },
  section: { path: pickLists.batches.path, json: ['institute_id', 'class_id'], tell: tells.titled },
  subject: {
    path: taughtSubjects.path,
    json: ['academic_year_id', 'class_id', 'employee_id', 'institute_id', 'section_id'],
    tell: tells.titled,
  },
} satisfies ChoiceLists;

export const teachers: PickList = {
  path: 'api/employee/getOneEmployeeWithinInstituteID',
  json: ['institute_id'],
  also: { status: 1 },
  tell: tells.titled,
};

/** The same chain from the teacher on whose behalf an administrator posts. */
export const formChoicesOfTeacher = { employee: teachers, ...formChoices } satisfies ChoiceLists;

export const warn = (text: string) => showAlert({ title: 'Warning', text });

/** What an administrator's forms have in common, for `PostForm`. */
export const adminForm = {
  choices: formChoicesOfTeacher,
  starred: true,
  unchosen: ({ prompt }: Choice) => t(prompt),
  untitled: () => t('TITLE'),
  empty: () => 'Either Attach File Or Add Description',
  alert: warn,
};

/** Sends what an administrator posts. */
export const post = (request: Request) => save({ accepts: bySuccess, ...request }, { title: 'Information' });

/** The parts of the request that say whom it is for, and those that say who sends it, in their order. */
export const audienceParts = ({ ids }: Draft) => ({
  employee_id: ids.employee_id,
  shift_id: ids.shift_id,
  class_id: ids.class_id,
  subject_id: ids.subject_id,
  section_id: ids.section_id,
});
export const senderParts = ({ academic_year_id, institute_id, user_roles_id, user_id }: Whose) => ({
  academic_year_id,
  institute_id,
  user_roles_id,
  user_id,
});

/** The notification for what an administrator posts; `indent` is how the server has always had its second line. */
export const adminNotification = (what: string, { title, subject }: Draft, indent = 12) =>
  `<p>School Admin has Uploaded the ${what}- ${title} for Subject\n${' '.repeat(indent)}${subject}  on  ${dayjs().format('ddd MMM DD YYYY')}.</p>`;

/** After a form's work is done, a fresh list takes the place of the one that opened it. */
export function useFreshList(
  list: 'admSyllabus' | 'admNotes' | 'admLessons' | 'admAssignments',
  title: TextKey,
  launch: SceneParams['admLessons'],
) {
  const scene = useScene();
  return () => scenes.openAnew(scene, list, { ...launch, title: t(title) });
}
