import { useEffect } from 'react';
import { storeLogin } from '@/core/login';
import { FAILED, type Request, send } from '@/core/server';
import { setLanguage } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { deviceLanguage } from '@/platform/language';
import { ForgotPasswordForm } from '@/shell/login/ForgotPasswordForm';
import { LoginForm } from '@/shell/login/LoginForm';
import { SplashPicture } from '@/shell/SplashPicture';
import { showToast } from '@/ui/Notices';
import { EndpointPathTable } from './endpoints';
import { type LoginDataV1, readLogin } from './login';
import { type OlderSceneTable, scenes } from './scenes';
import { t } from './texts';

/** The first scene: leads to the dashboard where the device keeps a login, and else to the sign-in form. */
export function SplashScreenV1() {
  useEffect(() => {
    void Promise.all([readLogin(), setLanguage(deviceLanguage())]).then(([login]) => {
      if (login) setTimeout(() => scenes.reset('main'), 2000);
      else scenes.reset('auth');
    });
  }, []);
  return <SplashPicture />;
}

/** Asks the server, and alerts when it gives no answer. */
async function ask(request: Request) {
  const answer = await send(request);
  if (answer.outcome === 'failed') showAlert({ text: answer.error });
  return answer;
}

/** The server's own words stay for as long as it takes to read them. */
const tell = (text: string, kind: 'success' | 'danger', button: string) =>
  showToast({ text, kind, button, duration: 4000 });

async function signIn(username: string, password: string) {
  const answer = await ask({ path: EndpointPathTable.signin_api, form: { username, password }, timeout: 10_000 });
  if (answer.outcome === 'refused') tell(answer.message, 'danger', 'Okay');
  if (answer.outcome !== 'accepted') return;
  const { message, data } = answer.reply;
  if (data?.id == null) return showAlert({ text: FAILED });
  if (message) tell(message, 'success', 'Okay');
  await storeLogin(answer.reply as LoginDataV1);
  scenes.reset('main');
}

export const LoginScreenV1 = () => (
  <LoginForm
    texts={{ username: t('usernameInput'), password: t('passwordInput'), forgotten: `${t('forgotHeader')} ?` }}
    onSubmit={signIn}
  />
);

/** Has the server send the way to a new password. */
async function sendInstructions(email: string) {
  const answer = await ask({ path: EndpointPathTable.ForgotPassword_api, form: { email } });
  if (answer.outcome === 'refused') tell(answer.message, 'danger', t('OK_TEXT'));
  if (answer.outcome === 'accepted') tell(answer.reply.message ?? t('OK_TEXT'), 'success', t('OK_TEXT'));
}

export const ForgotPasswordScreenV1 = () => (
  <ForgotPasswordForm button={t('ResetPassword')} onSubmit={sendInstructions} />
);

/** The scenes that anybody sees. They load with the client itself, all others come after them. */
export const entranceScenes = {
  loading: { screen: SplashScreenV1, ownHeader: true },
  login: { screen: LoginScreenV1, ownHeader: true },
  forgotpass: { title: 'forgotHeader', screen: ForgotPasswordScreenV1 },
} satisfies OlderSceneTable;
