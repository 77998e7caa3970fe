import { useEffect, useState } from 'react';
import { showAlert } from '@/platform/alerts';
import { today } from './dates';
import { fillMarks } from './marks';
import { byStatus, send } from './server';
import { useLatest } from './useLatest';
import { useWhose } from './whose';

/** The institute's text for the notification of a new record, with marks for its values; empty while there is none. */
export function useNotificationTemplate(tempKeyword: string | false, tellFailure = false) {
  const { institute_id, language_code } = useWhose();
  const [template, setTemplate] = useState('');
  const latest = useLatest();
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen
  useEffect(() => {
    if (!tempKeyword) return;
    const path = 'api/notifications/getSingleNotificationsTemplateKeyword';
    void latest(
      () => send({ path, form: { institute_id, tempKeyword, language_code }, accepts: byStatus }),
      (answer) => {
        setTemplate(answer.reply?.data?.contents ?? '');
        if (tellFailure && answer.outcome === 'failed') showAlert({ text: answer.error });
      },
    );
  }, []);
  return template;
}

interface Posted {
  title: string;
  subject: string;
  date: string;
}

/** The same with the usual marks filled: who posts it, its title, its subject and its date. */
export function useNotificationText(tempKeyword: string) {
  const template = useNotificationTemplate(tempKeyword);
  const { name } = useWhose();
  return ({ title, subject, date }: Posted, more: Record<string, string> = {}) =>
    fillMarks(template, { '#####': name, '@@@@@': title, '%%%%%': subject, '###': date || today(), ...more });
}
