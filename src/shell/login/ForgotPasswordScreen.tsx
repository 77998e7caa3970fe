import { useRef, useState } from 'react';
import { useScene } from '@/core/scenes';
import { type Request, send } from '@/core/server';
import { t } from '@/i18n';
import { showToast } from '@/ui/Notices';
import { ForgotPasswordForm } from './ForgotPasswordForm';

/** What the server says to the user's address. */
const say = (text: string, kind: 'success' | 'danger') => showToast({ text, kind, button: 'OK' });

/** Asks the server, and shows what there is against it if anybody still waits; true when there is nothing. */
async function accepted(request: Request, isWanted = () => true) {
  const answer = await send({ ...request, pair: false });
  if (answer.outcome !== 'accepted' && isWanted()) say(answer.message, 'danger');
  return answer.outcome === 'accepted';
}

/** Has a link sent with which the user sets a new password. */
export default function ForgotPasswordScreen() {
  const { isOnTop } = useScene();
  const [known, setKnown] = useState(false);
  const check = useRef<{ email: string; answer: Promise<boolean> }>(undefined);

  /** A press on the button also leaves the field: that is one question, not two. */
  const checkEmail = async (email: string) => {
    if (check.current?.email !== email)
      check.current = {
        email,
        answer: accepted({ path: 'api/users/checkemailforgotpassword', json: { email } }, isOnTop),
      };
    const isKnown = await check.current.answer;
    check.current = undefined;
    if (isKnown) setKnown(true);
    return isKnown;
  };

  const postEmailID = async (email: string) => {
    if (!known && !(await checkEmail(email))) return;
    if (await accepted({ path: 'api/users/forgot', json: { email } }))
      say('Reset Password link sent to your mail ID.', 'success');
  };

  return (
    <ForgotPasswordForm button={t('ChangePassword')} unsure={!known} onEntered={checkEmail} onSubmit={postEmailID} />
  );
}
