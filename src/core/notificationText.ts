import { useEffect, useState } from 'react';
import { showAlert } from '@/platform/alerts';
import { today } from './dates';
import { fillMarks } from './marks';
import { type Answer, byStatus, send } from './server';
import { useLatest } from './useLatest';
import { useWhose } from './whose';

/** The institute's text for the notification of a new record, with marks for its values; empty while there is none. */
export function useNotificationTemplate(tempKeyword: string | false, tellFailure = false) {
  const { institute_id, language_code } = useWhose();
  const [text, setText] = useState('');
  const latest = useLatest();
  const ask = (beforeSave?: boolean) =>
    send({
      beforeSave,
      path: 'api/notifications/getSingleNotificationsTemplateKeyword',
      form: { institute_id, tempKeyword, language_code },
      accepts: byStatus,
    });
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen
  useEffect(() => {
    if (!tempKeyword) return;
    void latest(
      () => ask(),
      (answer) => {
        setText(textIn(answer));
        if (tellFailure && answer.outcome === 'failed') showAlert({ text: answer.error });
      },
    );
  }, []);
  return {
    text,
    /** Asks again for what didn't come as the screen opened. */
    forSave: async () => text || (tempKeyword ? textIn(await ask(true)) : ''),
  };
}

const textIn = ({ reply }: Answer): string => reply?.data?.contents ?? '';

interface Posted {
  title: string;
  subject: string;
  date: string;
}

/** The same with the usual marks filled: who posts it, its title, its subject and its date. */
export function useNotificationText(tempKeyword: string) {
  const template = useNotificationTemplate(tempKeyword);
  const { name } = useWhose();
  return async ({ title, subject, date }: Posted, more: Record<string, string> = {}) =>
    fillMarks(await template.forSave(), {
      '#####': name,
      '@@@@@': title,
      '%%%%%': subject,
      '###': date || today(),
      ...more,
    });
}
