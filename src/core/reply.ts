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
 * A request ends in one of three ways; `reply` is there whenever the server said anything readable, and `error` is a
 * failure's own text.
 */
export type Answer =
  | { outcome: 'accepted'; reply: Reply; status: number }
  | ({ outcome: 'refused'; reply: Reply; status: number } & Unaccepted)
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

/** The usual tests of what a question brings. */
export const bySuccess = (reply: Reply) => isOne(reply.success);
export const byStatus = () => true;
export const unlessRefused = (reply: Reply) => reply.success === undefined || isOne(reply.success);
/** Rows count whatever the reply says of its success. Without any, a refusal is one, and no empty list. */
export const withRows = (reply: Reply) => !!reply.data || unlessRefused(reply);

/** For lists: who is no longer signed in gets no rows, which doesn't mean that there are none. */
export const ofKnownLogin =
  (accepts: Accepts = bySuccess): Accepts =>
  (reply) =>
    reply.type !== 'session_expire' && accepts(reply);

/**
 * The usual test of what is to be stored. Many parts of the server answer without `success`: with the record that they
 * stored, or with nothing but a status.
 */
export function taken({ success, error, status, type, bare }: Reply): boolean | undefined {
  if (success !== undefined) return isOne(success);
  if (error || status === 'error' || type === 'session_expire') return false;
  return bare === undefined || (Array.isArray(bare) && bare.length > 0) || undefined;
}

/** What came of a request that was answered. */
export function answerOf(status: number, text: string, accepts: Accepts): Answer {
  const reply = readReply(text);
  const isGood = status >= 200 && status < 300;
  const words = reply?.message;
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
