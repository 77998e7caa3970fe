import { t } from '@/i18n';
import { type Multipart, multipart } from '@/platform/multipart';
import { isConnected } from '@/platform/network';
import type { PickedFile } from '@/platform/pickers';
import { loginNumber, readLogin } from './login';
import { type Accepts, type Answer, answerOf, bySuccess, FAILED } from './reply';
import { addresses, type BaseAddress } from './settings';

export {
  type Accepts,
  type Answer,
  byStatus,
  bySuccess,
  bySuccessOrRows,
  FAILED,
  namesError,
  type Reply,
  taken,
  unlessRefused,
  withRows,
} from './reply';

/** The access-token pair of the stored login. */
export interface AuthHeaders {
  'x-access-token': string;
  access_token: string;
}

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
  /** How many milliseconds it may take, where that isn't as usual. */
  timeout?: number;
  /** A save waits for the answer. */
  beforeSave?: boolean;
  /** Which replies with a success status count as accepted. */
  accepts?: Accepts;
  /** What the server says against it stands where the answer would, without an alert. For lists and reports. */
  quiet?: boolean;
  /** A probe only asks whether the server still knows the login. To who is leaving, that it doesn't is no news. */
  purpose?: 'probe' | 'leaving';
}

/** How a client asks unless a request says otherwise. */
const usual: Required<Pick<Request, 'base' | 'pair' | 'plain'>> = {
  base: 'TALVORE_API_LOCAL',
  pair: true,
  plain: false,
};

/** Another client of the same school binds its own ways, before its first screen loads. */
export const bindServer = (ways: Partial<typeof usual>) => void Object.assign(usual, ways);

export async function getAuthHeaders(): Promise<AuthHeaders | undefined> {
  const login = await readLogin();
  return login ? { 'x-access-token': login.accessToken, access_token: login.access } : undefined;
}

const given = (fields: Fields) => Object.entries(fields).filter(([, value]) => value !== undefined);

export const formBody = (fields: Fields) =>
  given(fields)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

/** In a list each value is a part of its own. */
const partsOf = (fields: Fields) =>
  given(fields).flatMap(([name, value]) =>
    [value].flat().map((part: any): [string, string | PickedFile] => [name, part?.uri ? part : String(part)]),
  );

async function bodyOf({ form, json, parts }: Request): Promise<Partial<Multipart>> {
  if (form) return { type: 'application/x-www-form-urlencoded', body: formBody(form) };
  if (parts) return multipart(partsOf(parts));
  return { type: 'application/json', body: json === undefined ? undefined : JSON.stringify(json) };
}

const MINUTE = 60_000;
const MEGABYTE = 1_000_000;

/** How long an answer is waited for: longer the more there is to send, less before a save that is still to come. */
const patienceFor = ({ beforeSave, timeout = beforeSave ? MINUTE / 4 : MINUTE }: Request, size: number) =>
  timeout + (size / MEGABYTE) * MINUTE;

/** Tells the user that the server no longer knows the login; `byProbe` before anybody could have begun to write. */
type TellExpired = (byProbe: boolean) => void;
let tellExpired: TellExpired = () => {};
/** The client registers its way when it starts. */
export const whenLoginExpires = (tell: TellExpired) => {
  tellExpired = tell;
};

/**
 * Sends one request. It never throws, and shows nothing but that a login has expired: what else an answer means to the
 * user is its caller's to say. What a login asked ends with the login: an answer that comes later never arrives.
 */
export async function send(request: Request): Promise<Answer> {
  const login = loginNumber();
  const answer = await ask(request);
  if (login !== loginNumber()) return new Promise(() => {});
  if (answer.outcome === 'expired' && request.purpose !== 'leaving') tellExpired(request.purpose === 'probe');
  return answer;
}

async function ask(request: Request): Promise<Answer> {
  const { path, base = usual.base, pair = usual.pair, plain = usual.plain, accepts = bySuccess } = request;
  const waiting = new AbortController();
  let alarm: ReturnType<typeof setTimeout> | undefined;
  let sent = false;
  try {
    const tokens = pair ? await getAuthHeaders() : {};
    if (!tokens) throw new Error('Nobody is signed in');
    const { type, body, size = 0 } = await bodyOf(request);
    alarm = setTimeout(() => waiting.abort(), patienceFor(request, size));
    sent = isConnected();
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
    const text = await response.text();
    // Android then gives as much as had come: nothing at all would pass for an empty answer.
    if (waiting.signal.aborted) throw new Error('Too late');
    return answerOf(response.status, text, accepts);
  } catch (error) {
    const why = waiting.signal.aborted ? t('NET_WRK_TIMEOUT') : isConnected() ? undefined : t('NETWORK_CONNECTION');
    const own = error instanceof Error ? error.message : String(error);
    return { outcome: 'failed', message: why ?? FAILED, error: why ?? own, lost: sent };
  } finally {
    clearTimeout(alarm);
  }
}
