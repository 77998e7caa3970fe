import { filePart } from '@/platform/filePart';
import { readLogin } from './login';
import { addresses, type BaseAddress } from './settings';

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
  | { outcome: 'refused'; reply: Reply; status: number; message?: string }
  | { outcome: 'failed'; reply?: Reply; status?: number; error: string };

/** Named values in the order in which they are sent. A value that is undefined is left out, null travels as "null". */
export type Fields = Record<string, unknown>;

export interface Request {
  path: string;
  base?: BaseAddress;
  method?: 'GET' | 'POST' | 'PUT';
  /** At most one of the three bodies. In `parts` a list stands for several parts of one name, and a picked file is sent as such. */
  form?: Fields;
  json?: unknown;
  parts?: Fields;
  /** False leaves the access-token pair out; otherwise a request without a stored login fails unsent. */
  pair?: boolean;
  /** Leaves out the header that every other request of the client carries. */
  plain?: boolean;
  timeout?: number;
  /** Which replies with a success status count as accepted. */
  accepts?: (reply: Reply) => boolean;
}

export const isOne = (value: unknown) => value === 1 || value === '1' || value === true;

/** The three usual tests of a reply. */
export const bySuccess = (reply: Reply) => isOne(reply.success);
export const byStatus = () => true;
export const unlessRefused = (reply: Reply) => reply.success === undefined || isOne(reply.success);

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

/** Sends one request. It never throws and shows nothing: what an answer means to the user is its caller's to say. */
export async function send(request: Request): Promise<Answer> {
  const { path, base = 'TALVORE_API_LOCAL', pair = true, plain, timeout, accepts = bySuccess } = request;
  const waiting = new AbortController();
  const alarm = timeout ? setTimeout(() => waiting.abort(), timeout) : undefined;
  try {
    const tokens = pair ? await getAuthHeaders() : {};
    if (!tokens) return { outcome: 'failed', error: 'Nobody is signed in' };
    const { type, body } = await bodyOf(request);
    const response = await fetch(addresses[base] + path, {
      method: request.method ?? (body === undefined ? 'GET' : 'POST'),
      headers: { ...(plain ? {} : { request_from: 'mobile' }), ...(type ? { 'Content-Type': type } : {}), ...tokens },
      body,
      signal: waiting.signal,
    });
    const reply = await readReply(response);
    const { status } = response;
    if (!response.ok) return { outcome: 'failed', reply, status, error: reply.message ?? `Error ${status}` };
    return accepts(reply)
      ? { outcome: 'accepted', reply, status }
      : { outcome: 'refused', reply, status, message: reply.message };
  } catch (error) {
    return { outcome: 'failed', error: error instanceof Error ? error.message : String(error) };
  } finally {
    clearTimeout(alarm);
  }
}

/** A body that is no JSON record says nothing, but its status still counts. */
async function readReply(response: Response): Promise<Reply> {
  try {
    const reply = await response.json();
    return reply && typeof reply === 'object' ? reply : {};
  } catch {
    return {};
  }
}
