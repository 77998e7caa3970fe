import { useState } from 'react';
import { type Answer, send } from '@/core/server';
import { t } from '@/i18n';
import { ForgotPasswordForm, say } from './ForgotPasswordForm';

/** Shows what the server says against a request; true when there was nothing against it. */
function accepted(answer: Answer) {
  if (answer.outcome === 'refused') say(answer.message, 'danger');
  return answer.outcome === 'accepted';
}

/** Has a link sent with which the user sets a new password. */
export default function ForgotPasswordScreen() {
  const [known, setKnown] = useState(false);

  const checkEmail = async (email: string) => {
    if (accepted(await send({ path: 'api/users/checkemailforgotpassword', json: { email }, pair: false })))
      setKnown(true);
  };

  const postEmailID = async (email: string) => {
    const answer = await send({ path: 'api/users/forgot', json: { email }, pair: false });
    if (accepted(answer)) say('Reset Password link sent to your mail ID.', 'success');
    if (answer.outcome === 'failed') say(answer.message, 'danger');
  };

  return (
    <ForgotPasswordForm button={t('ChangePassword')} idle={!known} onEntered={checkEmail} onSubmit={postEmailID} />
  );
}
