/*
 * Fits the common circular form to two kinds of writers by giving it their choices, checks and
 * server fields. CircularForm runs the checks on the draft first and calls parts later, with the
 * circular's number and notification text. Both screens take the sender's ids from the login and
 * the audience from the draft's ids, where the chosen stream is sent as the department.
 */
import type { SceneParams } from '@/core/scenes';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { iOS } from '@/platform/system';
import { unchosen } from '../posts/teacherForm';
import { CircularForm } from './CircularForm';
import { circularChoices, principalChoices } from './choices';

/**
 * Sent along by both screens as the place for the attachment.
 */
const uploadpath = 'circular_attachment';

/** Staff write to everybody, to the employees, or to the students of a class. */
export function CircularUploadScreen({ usertype }: Pick<SceneParams['circuler'], 'usertype'>) {
  // The role shapes two of the fields: a teacher sends as "TEACHER" and everybody else as "ADMIN",
  // and an administrator's employee id is left undefined.
  const { role, employee_id, user_id, institute_id, academic_year_id } = useWhose();
  return (
    <CircularForm
      keepsAudience
      choices={circularChoices(usertype)}
      checks={({ ids, title, reference, contents, date }, missing) => {
        // Date and title are set apart because their order varies: for students, except on iOS,
        // the title is asked for first, otherwise the date. Either way both come after a missing
        // choice and before the reference number.
        const dated: [boolean, string] = [!date, t('CIRCULARDATE')];
        const titled: [boolean, string] = [!title, t('INSERT_CIRCULARTITLE')];
        return [
          [!!missing, missing ? unchosen(missing) : ''],
          ...(ids.user_type === 'student' && !iOS ? [titled, dated] : [dated, titled]),
          [!reference, t('INSERT_REF_NO')],
          [!contents, t('INSERT_DESCRIPTION')],
        ];
      }}
      parts={({ ids, title, reference, contents, date, files }, { circular_no, notification }) => ({
        circular_no,
        user_type: ids.user_type,
        notification,
        from_id: role === 'SCH_TEACHER' ? 'TEACHER' : 'ADMIN',
        circular_subject: title,
        circular_reference_no: reference,
        circular_contents: contents,
        circular_date: date,
        institute_id,
        employee_id: role === 'SCH_ADMIN' ? undefined : employee_id,
        shift_id: ids.user_type === 'student' ? ids.shift_id : undefined,
        semester_id: ids.semester_id,
        users_id: user_id,
        department_id: ids.stream_id,
        class_id: ids.class_id ?? null,
        section_id: ids.section_id ?? null,
        academic_year_id,
        uploadpath,
        attachment: files,
      })}
    />
  );
}

/**
 * A principal writes to the employees or to a class of the own departments; whom it is for may stay open. No door leads
 * here at present.
 */
export function CircularPrincipalUploadScreen() {
  // No check looks at the missing choice, so an open audience, stream or class goes out as null.
  // The contents may be empty as long as a file is attached. The attachment is the first file
  // alone, or null, where the other screen sends the whole list.
  const { employee_id, user_id, institute_id, academic_year_id } = useWhose();
  return (
    <CircularForm
      choices={principalChoices}
      quality={0.5}
      plain
      checks={({ title, reference, contents, date, files }) => [
        [!title, t('CIRCULAR_TITLE')],
        [!reference, t('REF_NO')],
        [!date, t('CIRCULARDATE')],
        [!contents && !files.length, t('Insert_DESCRPTION')],
      ]}
      parts={({ ids, title, reference, contents, date, files }, { circular_no, notification }) => ({
        circular_no,
        user_type: ids.user_type ?? null,
        notification,
        employee_id,
        department_id: ids.stream_id ?? null,
        users_id: user_id,
        shift_id: ids.shift_id ?? null,
        institute_id,
        circular_date: date,
        circular_subject: title,
        class_id: ids.class_id ?? null,
        section_id: ids.section_id ?? null,
        circular_reference_no: reference,
        academic_year_id,
        uploadpath,
        circular_contents: contents,
        attachment_old: null,
        from_id: 'ADMIN',
        attachment: files[0] ?? null,
      })}
    />
  );
}
