import { showAlert } from '@/platform/alerts';
import type { Id } from './login';
import { isOne, recordsIn } from './records';
import { type Answer, FAILED, namesError, type Reply, type Request, send } from './server';

/** What the shared request functions hand back: the data, or the words that the user has been shown. */
export interface RequestResultEnvelope<T = any> {
  success: boolean;
  data?: T;
  /** How many pages the whole list has, where the server sends it by pages. */
  pageCount?: number;
  Message?: string;
  /** Nobody knows whether the server did what it was asked to do. */
  lost?: boolean;
  /** The login has expired, and the user knows. */
  expired?: boolean;
}

interface Manner {
  /** The title of the alert after a refusal. */
  title?: string;
  /** The text of that alert: the server's words unless given. */
  text?: string;
  data?: (reply: Reply) => unknown;
  /** Whether anybody still waits for the answer; otherwise nothing is shown. */
  isWanted?: () => boolean;
}

/** Sends a request and alerts when it wasn't accepted. The result doesn't wait for the alert to close. */
async function ask(request: Request, manner: Manner = {}) {
  const { title = 'Error', text, data = (reply) => reply.data, isWanted = () => true } = manner;
  const answer = await send(request);
  if (answer.outcome === 'accepted') {
    const { pageCount } = answer.reply.pagination ?? {};
    return { success: true, data: data(answer.reply), pageCount } as RequestResultEnvelope;
  }
  const refused = answer.outcome === 'refused';
  const Message = (refused && text) || answer.message;
  const expired = answer.outcome === 'expired';
  if (!expired && isWanted()) showAlert({ title: refused ? title : 'Error', text: Message });
  return { success: false, Message, lost: answer.lost, expired } as RequestResultEnvelope;
}

type More = Omit<Request, 'path' | 'json'> & Pick<Manner, 'isWanted'>;

export const postRequest = (path: string, json?: unknown, { isWanted, ...more }: More = {}) =>
  ask({ path, json, method: 'POST', ...more }, { title: 'Information', isWanted });

export const getRequest = (path: string, isWanted?: Manner['isWanted']) => ask({ path }, { text: FAILED, isWanted });

/** No screen asks in this way at present, nor in the two that follow. */
export const putRequest = (path: string, json: unknown) => ask({ path, json, method: 'PUT' });

/** Like `postRequest`, for replies whose own fields matter: the data is the whole reply. */
export const postRequestWholeBody = (path: string, json: unknown) =>
  ask({ path, json, method: 'POST' }, { data: (reply) => reply });

/** Like `postRequest`, for replies that say with `status` whether they accept. */
export const postRequestStatusData = (path: string, json: unknown) =>
  ask({ path, json, method: 'POST', accepts: (reply) => isOne(reply.status) });

const PERMISSIONS = 'api/users/getOneAssignPermissionsOfSpecificModule';

/** The permission names that a role holds in a module. */
export const fetchModulePermissions = (
  institute_id: Id | undefined,
  keyword: string,
  value: Id | undefined,
  isWanted?: () => boolean,
): Promise<RequestResultEnvelope<string[] | undefined>> =>
  ask(
    { path: PERMISSIONS, json: { field: 'UserRolesId', institute_id, keyword, value } },
    { data: (reply) => reply.permissionsArray, isWanted },
  );

/**
 * The same question in the form that most screens use: any reply answers it but one that names an error, and nothing is
 * shown when it fails.
 */
export const askPermissions = (
  keyword: string,
  institute_id: Id | undefined,
  value: Id | undefined,
  base?: Request['base'],
): Promise<Answer> =>
  send({
    path: PERMISSIONS,
    base,
    form: { field: 'UserRolesId', keyword, institute_id, value },
    accepts: (reply) => !namesError(reply),
  });

export interface InstituteEmployeeRecord {
  id: Id;
  first_name: string;
  last_name: string;
}

/** The employees of an institute, for a row of chips. Shows no alert. */
export async function fetchInstituteEmployees(
  institute_id: Id | undefined,
  status: number,
): Promise<InstituteEmployeeRecord[] | undefined | typeof FAILED | Error> {
  const path = 'api/employee/getOneEmployeeWithinInstituteID';
  const answer = await send({ path, json: { institute_id, status }, accepts: () => true });
  if (answer.outcome === 'failed') return new Error(answer.error);
  return answer.status === 200 ? answer.reply.data : FAILED;
}

/** Who has seen a posted item. */
export interface ViewCountRecord {
  id: Id;
  count: number;
  tempArr: { UsersRef: { firstname: string; lastname: string } }[];
}

export interface ViewCountEnvelope {
  viewbyCounts: ViewCountRecord[];
  message: string | undefined;
}

/** How many people have seen each item of a list, and who. Nothing when the request failed. */
export async function GetViewcount(json: unknown, path: string): Promise<ViewCountEnvelope | undefined> {
  const answer = await send({ path, json });
  if (answer.outcome === 'failed' || answer.outcome === 'expired') return undefined;
  const { data, message } = answer.reply;
  const records = answer.outcome === 'accepted' ? recordsIn(data) : [];
  // A count can come as text, which would be joined where it is to be added.
  const viewbyCounts = records.map((one) => ({
    ...one,
    count: Number(one.count) || 0,
    tempArr: recordsIn(one.tempArr),
  }));
  return { viewbyCounts, message };
}
