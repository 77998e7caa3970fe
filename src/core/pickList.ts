import type { TextKey } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { ErrorAlert } from './alerts';
import { loginExpired } from './expiredLogin';
import type { Id } from './login';
import { FAILED } from './requests';
import { type Answer, type Fields, type Request, send } from './server';

/** The ids that a request for a pick list may need: whose screen it is, and what has been chosen so far. */
export interface Place {
  institute_id?: Id;
  academic_year_id?: Id;
  user_id?: Id;
  employee_id?: Id;
  stream_id?: Id;
  shift_id?: Id;
  class_id?: Id;
  semester_id?: Id;
  section_id?: Id;
  lecture?: Id;
  subject_id?: Id;
  student_id?: Id;
}
type Field = keyof Place;

/** Tells the user about an answer; `rows` is null when it brought none. */
export type Tell = (answer: Answer, rows: unknown[] | null) => void;

/** A request for a pick list, as data. */
export interface PickList extends Pick<Request, 'base' | 'accepts'> {
  path: string;
  /** The id that ends the path. */
  of?: Field;
  /** The fields of the body, in the order in which they are sent. */
  form?: Field[];
  json?: Field[];
  /** Fields with a value of their own, after the others. */
  also?: Fields;
  /** Makes the rows to choose from out of the reply's data. */
  rows?: (data: any) => any[];
  tell?: Tell;
  /** What its picker says before a choice, where that isn't the usual. */
  prompt?: TextKey;
}

/** The server's words after a refusal; a request that failed is passed over. */
export const tellRefusal: Tell = (answer) => {
  if (answer.outcome === 'refused' && !loginExpired(answer.reply)) ErrorAlert(answer.message);
};

/** As the request functions tell it: a refusal and a failure alike. */
export const tellAll: Tell = (answer) => {
  if (answer.outcome === 'refused') showAlert({ title: 'Information', text: answer.message });
  if (answer.outcome === 'failed') showAlert({ title: 'Error', text: FAILED });
};

/** What went wrong with the request; the server's words don't count. */
export const tellError: Tell = (answer) => {
  if (answer.outcome === 'failed') showAlert({ text: answer.error });
};

/** A fixed text for every answer without a usable list. */
export const tellFailure: Tell = (answer) => {
  if (answer.outcome !== 'accepted') showAlert({ title: 'Error', text: FAILED });
};

/**
 * Fixed words for a list that came empty and for one that didn't come; null says nothing, and without words a failure
 * is told as it came.
 */
export const tellWords =
  (empty: string | null = null, failed: string | null | undefined = empty ?? undefined): Tell =>
  (answer, rows) => {
    const text = rows ? (rows.length ? null : empty) : failed === undefined ? reasonOf(answer) : failed;
    if (text) showAlert({ text });
  };

const reasonOf = (answer: Answer) => (answer.outcome === 'failed' ? answer.error : (answer.reply.message ?? FAILED));

/** The rows of a pick list, or null when there are none to be had. */
export async function askPickList(list: PickList, place: Place): Promise<any[] | null> {
  const { path, of, form, json, also, rows = (data) => data, tell = tellRefusal, prompt: _, ...more } = list;
  if (of && place[of] === undefined) return null;
  const fields = (names?: Field[]) =>
    names && { ...Object.fromEntries(names.map((name) => [name, place[name]])), ...also };
  const answer = await send({
    ...more,
    path: of ? `${path}${place[of]}` : path,
    form: fields(form),
    json: fields(json),
  });
  const { data } = answer.outcome === 'accepted' ? answer.reply : {};
  const found = data ? rows(data) : null;
  tell(answer, found);
  return found;
}
