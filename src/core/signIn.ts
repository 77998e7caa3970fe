import { showAlert } from '@/platform/alerts';
import { deletePushToken } from '@/platform/push';
import { CHECK_LOGIN, SET_LOGIN_STATE, SET_LOGOUT } from './AppConstants';
import { forgetLogin, type LoginData, readLogin } from './login';
import { scenes } from './scenes';
import { type Reply, send } from './server';
import type { StoreStep } from './store';

const ACCEPTED = ['SCH_TEACHER', 'SCH_STUDENT', 'SCH_PRINCIPAL', 'SCH_PARENT', 'SCH_ADMIN', 'SECURITY_OFFICER'];

/** Staff who use the client as administrators do. */
const ADMINISTRATORS = [
  'SCH_TRUSTEE',
  'SCH_LIBRARIAN',
  'SCH_ACCOUNTANT',
  'SCH_BACK_OFFICE',
  'SCH_HOSTEL_WARDEN',
  'SCH_DRIVER',
  'CANTEEN_CASHIER',
  'CANTEEN_MANAGER',
  'HOD',
  'ADMISSION_OFFICER',
  'STORE_INVENTORY_MANAGER',
  'HUMAN_RESOURCE_MANAGER',
  'SECRETARY_FRONT_DESK',
  'ACADEMIC_OFFICER',
  'ACCOUNTS_OFFICER',
  'IT_OFFICER',
  'IT_MANAGER',
  'ADMISSION_MANAGER',
  'DOCTOR',
  'NURSE',
];

const NOT_ALLOWED = 'This User is Not allowed for Mobile App';
const TRY_AGAIN = 'Some error occured, please retry';

const refuse = (text?: string) => showAlert({ title: 'Login Failed', text });

/** The reply with the role under which its user works here, or why that user may not. */
function admit(reply: Reply): LoginData | string {
  const { data } = reply;
  if (!data?.userRoles) return TRY_AGAIN;
  const role = ADMINISTRATORS.includes(data.userRoles.roles) ? 'SCH_ADMIN' : data.userRoles.roles;
  if (!ACCEPTED.includes(role)) return NOT_ALLOWED;
  if (role === 'SCH_STUDENT') {
    if (!data.StudentsRef) return TRY_AGAIN;
    if (![1, '1'].includes(data.StudentsRef.is_mobile_app)) return NOT_ALLOWED;
  }
  return { ...reply, data: { ...data, userRoles: { ...data.userRoles, roles: role } } } as LoginData;
}

/** Signs a user in. Whatever stands in the way is shown; the login slice tells whether it worked. */
export const fetchLogin =
  (username: string, password: string): StoreStep<Promise<void>> =>
  async (dispatch) => {
    const answer = await send({
      path: 'api/users/login_mobile',
      form: { username, password },
      pair: false,
      timeout: 10_000,
    });
    if (answer.outcome === 'failed') return refuse(TRY_AGAIN);
    if (answer.outcome === 'refused') return refuse(answer.message);
    const login = admit(answer.reply);
    if (typeof login === 'string') refuse(login);
    else dispatch(setLoginState(login));
  };

/** Restores the login that the device keeps, if there is one. */
export const checkLogin = (): StoreStep<Promise<void>> => async (dispatch) =>
  void dispatch(loginCheck(await readLogin()));

export const setLoginState = (payload: LoginData) => ({ type: SET_LOGIN_STATE, payload });
export const loginCheck = (payload: LoginData | null) => ({ type: CHECK_LOGIN, payload });

/** Ends the login on this device: what the client kept of the user goes, and the sign-in form shows. */
export function setLogout() {
  forgetLogin();
  scenes.reset('auth');
  void deletePushToken();
  return { type: SET_LOGOUT };
}

export const logout = (): StoreStep => (dispatch) => void dispatch(setLogout());

/**
 * Reports a request that got no answer: with the raw text that did arrive, or else with the reason. Nothing calls it at
 * present.
 */
export function ThrowError(error: { response?: unknown; request?: { response?: string }; message?: string }) {
  if (!error.response) showAlert({ text: error.request ? error.request.response : error.message, cancelable: false });
}
