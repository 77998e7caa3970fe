import { filePart } from '@/platform/filePart';
import { loginNumber, readLogin } from './login';
import { isOne } from './records';
import { addresses, type BaseAddress } from './settings';

export { isOne, recordsIn } from './records';

/** What the server answers: `success` says whether it accepted, `message` why not. */
export interface Reply {
  success?: number | string | boolean;
  message?: string;
  data?: any;
  [field: string]: any;
}

/** The access-token pair of the stored login. */
export interface AuthHeaders {
  'x-access-token': string;
  access_token: string;
}

/** A request ends in one of three ways; `reply` is there whenever the server said anything readable. */
export type Answer =
  | { outcome: 'accepted'; reply: Reply; status: number }
  | { outcome: 'refused'; reply: Reply; status: number; message: string }
  | { outcome: 'failed'; reply?: Reply; status?: number; error: string };

/** Named values in the order in which they are sent. A value that is undefined is left out, null travels as "null". */
export type Fields = Record<string, unknown>;

export interface Request {
  path: string;
  base?: BaseAddress;
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** At most one of the three bodies. In `parts` a list stands for several parts of one name, and a picked file is sent as such. */
  form?: Fields;
  json?: unknown;
  parts?: Fields;
  /** The access-token pair goes along: a request without a stored login fails unsent. */
  pair?: boolean;
  /** Leaves out the header by which the server knows this client, and the type of a body that isn't there. */
  plain?: boolean;
  timeout?: number;
  /** Which replies with a success status count as accepted. */
  accepts?: (reply: Reply) => boolean;
}

/** How a client asks unless a request says otherwise. */
const usual: Required<Pick<Request, 'base' | 'pair' | 'plain'>> = {
  base: 'TALVORE_API_LOCAL',
  pair: true,
  plain: false,
};

/** Another client of the same school binds its own ways, before its first screen loads. */
export const bindServer = (ways: Partial<typeof usual>) => void Object.assign(usual, ways);

/** What is said where neither the server nor the network has words of its own. */
export const FAILED = 'Error Occured';

/** The three usual tests of a reply. */
export const bySuccess = (reply: Reply) => isOne(reply.success);
export const byStatus = () => true;
export const unlessRefused = (reply: Reply) => reply.success === undefined || isOne(reply.success);

/** For lists: who is no longer signed in gets no rows, which doesn't mean that there are none. */
export const ofKnownLogin =
  (accepts = bySuccess) =>
  (reply: Reply) =>
    reply.type !== 'session_expire' && accepts(reply);

export async function getAuthHeaders(): Promise<AuthHeaders | undefined> {
  const login = await readLogin();
  return login ? { 'x-access-token': login.accessToken, access_token: login.access } : undefined;
}

const given = (fields: Fields) => Object.entries(fields).filter(([, value]) => value !== undefined);

export const formBody = (fields: Fields) =>
  given(fields)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

async function multipart(fields: Fields) {
  const body = new FormData();
  for (const [name, value] of given(fields)) {
    for (const part of Array.isArray(value) ? value : [value]) {
      body.append(name, part?.uri ? await filePart(part) : String(part));
    }
  }
  return body;
}

async function bodyOf({ form, json, parts }: Request): Promise<{ type?: string; body?: BodyInit }> {
  if (form) return { type: 'application/x-www-form-urlencoded', body: formBody(form) };
  if (parts) return { body: await multipart(parts) }; // fetch names the type itself, with its boundary
  return { type: 'application/json', body: json === undefined ? undefined : JSON.stringify(json) };
}

/**
 * Sends one request. It never throws and shows nothing: what an answer means to the user is its caller's to say.
 * What a login asked ends with the login: an answer that comes later never arrives.
 */
export async function send(request: Request): Promise<Answer> {
  const login = loginNumber();
  const answer = await ask(request);
  return login === loginNumber() ? answer : new Promise(() => {});
}

async function ask(request: Request): Promise<Answer> {
  const { path, base = usual.base, pair = usual.pair, plain = usual.plain, timeout, accepts = bySuccess } = request;
  const waiting = new AbortController();
  const alarm = timeout ? setTimeout(() => waiting.abort(), timeout) : undefined;
  try {
    const tokens = pair ? await getAuthHeaders() : {};
    if (!tokens) return { outcome: 'failed', error: 'Nobody is signed in' };
    const { type, body } = await bodyOf(request);
    const response = await fetch(addresses[base] + path, {
      method: request.method ?? (body === undefined ? 'GET' : 'POST'),
      headers: {
        ...(plain ? {} : { request_from: 'mobile' }),
        ...(type && (body !== undefined || !plain) ? { 'Content-Type': type } : {}),
        ...tokens,
      },
      body,
      signal: waiting.signal,
    });
    const reply = readReply(await response.text());
    const { status } = response;
    if (!response.ok || !reply)
      return { outcome: 'failed', reply, status, error: reply?.message ?? (response.ok ? FAILED : `Error ${status}`) };
    return accepts(reply)
      ? { outcome: 'accepted', reply, status }
      : { outcome: 'refused', reply, status, message: reply.message ?? FAILED };
  } catch (error) {
    return { outcome: 'failed', error: error instanceof Error ? error.message : String(error) };
  } finally {
    clearTimeout(alarm);
  }
}

/** An empty body says nothing, but its status still counts. Text that isn't JSON comes from somebody else on the way. */
function readReply(text: string): Reply | undefined {
  try {
    const reply = text.trim() ? JSON.parse(text) : {};
    return reply && typeof reply === 'object' ? { ...reply, message: wordsOf(reply.message) } : {};
  } catch {
    return undefined;
  }
}

/** The server's words; now and then a record stands in their place. */
const wordsOf = (message: unknown) => (typeof message === 'string' && message.trim() ? message : undefined);
