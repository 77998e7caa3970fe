import { isOne } from './records';

/** What the server answers: `success` says whether it accepted, `message` why not. */
export interface Reply {
  success?: number | string | boolean;
  message?: string;
  data?: any;
  /** What came in the place of a record. */
  bare?: unknown;
  [field: string]: any;
}

/**
 * A request ends in one of four ways; `reply` is there whenever the server said anything readable, and `error` is a
 * failure's own text. `expired` means that the server no longer knows the login: the user has been told.
 */
export type Answer =
  | { outcome: 'accepted'; reply: Reply; status: number }
  | ({ outcome: 'refused' | 'expired'; reply: Reply; status: number } & Unaccepted)
  | ({ outcome: 'failed'; reply?: Reply; status?: number; error: string } & Unaccepted);

interface Unaccepted {
  /** What is said of it: the server's words for a refusal. Those that come with an error are seldom meant for people. */
  message: string;
  /** Nobody knows whether the server did what it was asked to do. */
  lost: boolean;
}

/** What is said where neither the server nor the network has words of its own. */
export const FAILED = 'Error Occured';

/** Whether a reply with a success status accepts. */
export type Accepts = (reply: Reply) => boolean | undefined;

/** Some parts of the server say it in this way, under a success status and without `success`. */
export const namesError = ({ error, status }: Reply) => !!error || status === 'error';

/** The usual tests of what a question brings. */
export const bySuccess = (reply: Reply) => isOne(reply.success);
export const byStatus = () => true;
export const unlessRefused = (reply: Reply) => taken(reply) !== false;
/** How lists are asked unless they say otherwise: rows without a word of success are rows. */
export const bySuccessOrRows = (reply: Reply) => !!taken(reply) && (reply.success !== undefined || !!reply.data);
/**
 * Rows count whatever the reply says of its success, and so does an empty list, unless an error comes with it. Without any
 * list a refusal is one.
 */
export const withRows = (reply: Reply) => {
  const { data } = reply;
  return Array.isArray(data) ? data.length > 0 || !namesError(reply) : !!data || unlessRefused(reply);
};

/**
 * The usual test of what is to be stored. Many parts of the server answer without `success`: with the record that they
 * stored, or with nothing but a status.
 */
export function taken(reply: Reply): boolean | undefined {
  const { success, bare } = reply;
  if (success !== undefined) return isOne(success);
  if (namesError(reply)) return false;
  return bare === undefined || (Array.isArray(bare) && bare.length > 0) || undefined;
}

/** What came of a request that was answered. */
export function answerOf(status: number, text: string, accepts: Accepts): Answer {
  const reply = readReply(text);
  const isGood = status >= 200 && status < 300;
  const words = reply?.message;
  if (reply?.type === 'session_expire')
    return { outcome: 'expired', reply, status, message: words ?? FAILED, lost: false };
  if (!reply || !isGood) {
    const error = words ?? (isGood ? FAILED : `Error ${status}`);
    return { outcome: 'failed', reply, status, message: FAILED, error, lost: !words };
  }
  if (accepts(reply)) return { outcome: 'accepted', reply, status };
  return { outcome: 'refused', reply, status, message: words ?? FAILED, lost: !words && taken(reply) !== false };
}

/** An empty body says nothing, but its status still counts. Text that isn't JSON comes from somebody else on the way. */
function readReply(text: string): Reply | undefined {
  try {
    const reply = text.trim() ? JSON.parse(text) : {};
    const isRecord = reply && typeof reply === 'object' && !Array.isArray(reply);
    return isRecord ? { ...reply, message: wordsOf(reply.message) } : { bare: reply };
  } catch {
    return undefined;
  }
}

/** The server's words; now and then a record stands in their place. */
const wordsOf = (message: unknown) => (typeof message === 'string' && message.trim() ? message : undefined);
