import { deviceKeys, readRecord } from '@/platform/deviceKeys';
import { reloadPage, watchKey } from '@/platform/page';
import { watched } from '@/platform/watched';
import { chosenChild } from './child';
import { recordsIn, same } from './records';

export type Id = number | string;
export type RoleCode =
  'SCH_TEACHER' | 'SCH_STUDENT' | 'SCH_PRINCIPAL' | 'SCH_PARENT' | 'SCH_ADMIN' | 'SECURITY_OFFICER';

export interface InstituteRecord {
  id: Id;
  name: string;
  logo?: string;
  institutionwebsiteaddress?: string;
  /** "college" for a college; anything else is a school. */
  institute_type?: string;
  /** The codes of the languages that the institute offers, separated by commas. */
  language_code?: string;
}

export interface LoginUserRecord {
  id: Id;
  username?: string;
  firstname?: string;
  lastname?: string;
  email?: string;
  mobile_number?: string;
  address?: string;
  default_language?: string;
  register_number?: string;
  profile_image?: string;
  employee_id?: Id;
  institute_id?: Id;
  department_id?: Id;
  user_roles_id?: Id;
  ServerTimeZone?: string;
  userRoles: { id?: Id; roles: RoleCode };
  instituteRef?: InstituteRecord;
  InstitutionDetailsRef?: {
    id?: Id;
    AcademicDetailsRef?: { id: Id }[];
    InstituteGeneralSettingsRef?: { student_attendance_type?: 'day_wise' | 'subject_wise' };
  };
  StudentsRef?: {
    id?: Id;
    class_id?: Id;
    section_id?: Id;
    semester_id?: Id;
    stream_id?: Id;
    shift_id?: Id;
    register_number?: string;
    is_mobile_app?: number | string;
  };
  EmployeesRef?: { designation_id?: Id; shift_id?: Id };
  EmployeesAdditionalDepartmentsRef?: { academic_year_id: Id | null; department_id: Id }[];
}

/** The accepted reply of a sign-in, kept whole under device key `data`. */
export interface LoginData {
  success: number | string;
  message?: string;
  accessToken: string;
  access: string;
  data: LoginUserRecord;
}

/** The login that the device keeps. One without the token pair belongs to the earlier client, and is none here. */
export async function readLogin(): Promise<LoginData | null> {
  const login = await readRecord<LoginData>('data');
  return login?.accessToken ? login : null;
}

/** Who signed in here. In a browser, somebody else may have done so in another tab since. */
let signedIn: Id | undefined;

/** Whether another tab has signed out whom this page is for. */
export const signedOut = watched(false);

/**
 * Keeps a page from going on for one user with the rights of the next, or without any. A new login of the same user is
 * simply used.
 */
export async function keepToUser() {
  signedIn = (await readRecord<LoginData>('data'))?.data?.id;
  watchKey('data', (text) => {
    if (signedIn === undefined) return;
    if (text && !same(signedIn, JSON.parse(text).data?.id)) reloadPage(true);
    else signedOut.set(!text);
  });
}

/** The stored login, unless another tab has stored it since this page began. */
export async function readOwnLogin() {
  const login = await readLogin();
  return login && same(login.data?.id, signedIn) ? login : null;
}

let logins = 0;
/** Tells one login from the next: an answer that comes after its own login belongs to nobody. */
export const loginNumber = () => logins;

/** Drops all that the device and this page keep of the user. */
export function forgetLogin() {
  logins += 1;
  signedIn = undefined;
  signedOut.set(false);
  chosenChild.set(null);
  for (const key of ['sibling', 'token', 'fcmToken', 'Login_String', 'data'] as const) void deviceKeys.remove(key);
}

/** A phone restored from a backup still has the other phone's token, which would be taken for this login's. */
export function storeLogin(login: { data?: { id: Id } }) {
  forgetLogin();
  signedIn = login.data?.id;
  return deviceKeys.write('data', JSON.stringify(login));
}

export const academicYearOf = (user: LoginUserRecord) => user.InstitutionDetailsRef?.AcademicDetailsRef?.[0]?.id;

/** The departments of a staff member: the additional ones that belong to a year, then the member's own. */
export const departmentsOf = (user: LoginUserRecord): (Id | undefined)[] => [
  ...recordsIn(user.EmployeesAdditionalDepartmentsRef)
    .filter((entry) => entry.academic_year_id !== null)
    .map((entry) => entry.department_id),
  user.department_id,
];

/** As the server is sent it. */
export const fullName = (first?: string | null, last?: string | null) => `${first ?? ''} ${last ?? ''}`;

/** The same as it stands on a screen. */
export const shownName = (first?: string | null, last?: string | null) => fullName(first, last).trim() || '-';
