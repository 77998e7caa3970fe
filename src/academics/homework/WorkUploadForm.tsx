/*
 * Configures the shared `TeacherWorkForm` for homework and for classwork. Both send the same
 * parts, each to its own endpoint, and differ in their choices, wording and alerts.
 */
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import { t } from '@/i18n';
import { taughtSubjects } from '../posts/subjects';
import { TeacherWorkForm, type WorkPart } from '../posts/TeacherWorkForm';
import { taughtChoices } from '../posts/teacherForm';
import { CLASSWORK, HOMEWORK } from './works';

/**
 * Both forms share this list, so adding or removing a part changes both requests. `as const` keeps
 * the names as literals, to be checked against `WorkPart`.
 */
const parts: WorkPart[] = [
  ...(['employee_id', 'institute_id', 'title', 'department_id', 'shift_id', 'class_id', 'semester_id'] as const),
  ...(['section_id', 'subject_id', 'academic_year_id', 'uploadpath', 'description', 'notification'] as const),
  'submission_date',
];

const homeworkChoices = taughtChoices({
  stream: { empty: 'No Streams found' },
  class: { empty: 'No classes found' },
  section: { empty: 'No Sections Found' },
  subject: { empty: 'No Subject Found' },
});

/**
 * Only homework sets `pair` and `photos`; classwork leaves both to the form.
 */
export const HomeworkUploadScreen = () => (
  <TeacherWorkForm
    work={HOMEWORK}
    path="api/homework/TeacherUploadHomework"
    parts={parts}
    pair={false}
    photos={{ quality: 0.5, crop: true }}
    choices={homeworkChoices}
    title="HOMEWORK_TITLE_TEXT"
    sending="PLEASEWAIT_LOADER_HOMEWORK"
    untitled={() => 'Insert Homework Title'}
    alert={ErrorAlert}
  />
);

/**
 * `subject` stands after the spread and so replaces the entry from `taughtChoices`. The field
 * names in `taughtSubjects.form` are passed under `json` here.
 */
const classworkChoices = {
  ...taughtChoices({ stream: { empty: 'No Departments Found' } }),
  subject: { path: taughtSubjects.path, json: taughtSubjects.form, accepts: withRows, tell: tells.all },
};

/**
 * `untitled` is a function, so the text is looked up when the form needs it rather than when the
 * module loads.
 */
export const ClassworkUploadScreen = () => (
  <TeacherWorkForm
    work={CLASSWORK}
    path="api/classwork/TeacherUploadClasswork"
    parts={parts}
    choices={classworkChoices}
    title="CLASSWORK_TITLE_TEXT"
    sending="PLEASE_WAIT_LOADER_CLASSWORK"
    untitled={() => t('INSERT_CLASSWORK')}
    alert={showOkAlert}
  />
);
