import { type TextKey, t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import type { Id } from './login';
import { recordsIn } from './records';
import {
  type Accepts,
  type Answer,
  bySuccessOrRows,
  FAILED,
  type Fields,
  type Reply,
  type Request,
  send,
  unlessRefused,
} from './server';

/**
 * The ids that a request for a pick list may need: whose screen it is, and what has been chosen so far. A module adds the
 * fields of its own choices by declaration.
 */
export interface Place {
  institute_id?: Id;
  academic_year_id?: Id;
  user_id?: Id;
  employee_id?: Id;
  stream_id?: Id;
  /** What a stream is called where employees are concerned. */
  department_id?: Id;
  shift_id?: Id;
  class_id?: Id;
  semester_id?: Id;
  section_id?: Id;
  lecture?: Id;
  subject_id?: Id;
  student_id?: Id;
}
type Field = keyof Place;

/** Without a text, the server says it, or the network. */
type Words = string | { title?: string; text?: string; key?: TextKey };

/** What the user is told of a list that came empty, was refused, or didn't come; nothing where nothing stands. */
export interface Missing {
  empty?: Words;
  refused?: Words;
  failed?: Words;
}

const OWN: Words = {};
const ERROR = { title: 'Error', text: FAILED };

/** The usual ways. */
export const tells = {
  nothing: {},
  refusals: { refused: OWN },
  failures: { failed: OWN },
  all: { refused: OWN, failed: OWN },
  /** As the request functions do: whatever goes wrong, under a title. */
  titled: { refused: { title: 'Information' }, failed: ERROR },
  /** The same for a plain question, where the server's words don't count. */
  error: { refused: ERROR, failed: ERROR },
  slow: { failed: { key: 'NETWORKSLOW_TEXT' } },
} satisfies Record<string, Missing>;

/** A request for a pick list, as data. */
export interface PickList extends Pick<Request, 'base' | 'pair' | 'accepts'> {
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
  tell?: Missing;
  /** Which accepted answers without data are a list without rows: those that refuse nothing, unless it says otherwise. */
  orNone?: Accepts;
}

/** The rows of a list, null when there are none to be had, and what is to be said about that if anybody still waits. */
export interface PickedList {
  rows: any[] | null;
  tell?: () => void;
  /** What the server said to it. */
  message?: string;
}

function say(words: Words | undefined, answer: Answer) {
  if (words === undefined || answer.outcome === 'expired') return;
  if (typeof words === 'string') return showAlert({ text: words });
  const own = answer.outcome === 'failed' ? answer.error : (answer.reply.message ?? FAILED);
  // A failure may know its cause.
  const text = words.text && answer.outcome === 'failed' ? answer.message : words.text;
  showAlert({ title: words.title, text: words.key ? t(words.key) : (text ?? own) });
}

export async function askPickList(list: PickList, place: Place): Promise<PickedList> {
  const { path, of, form, json, also, tell = tells.refusals, orNone = unlessRefused, rows: read, ...more } = list;
  if (of && place[of] === undefined) return { rows: null };
  const fields = (names?: Field[]) =>
    names && { ...Object.fromEntries(names.map((name) => [name, place[name]])), ...also };
  const rowsOf = (reply: Reply) => {
    const { data } = reply;
    if (!data) return orNone(reply) ? [] : null;
    const sent = Array.isArray(data) ? recordsIn(data) : data;
    return read ? read(sent) : sent;
  };
  const answer = await send({
    accepts: bySuccessOrRows,
    ...more,
    path: of ? `${path}${place[of]}` : path,
    form: fields(form),
    json: fields(json),
  });
  const rows = answer.outcome === 'accepted' ? rowsOf(answer.reply) : null;
  const { empty, refused, failed } = tell as Missing;
  const words = rows ? (rows.length ? undefined : empty) : answer.outcome === 'failed' ? failed : refused;
  return { rows, message: answer.reply?.message, tell: () => say(words, answer) };
}
