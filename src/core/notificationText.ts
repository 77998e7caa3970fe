import type { Id } from './login';
import { byStatus, send } from './server';

/** The institute's text for the notification of a new record, with marks for its values; empty when there is none. */
export async function notificationTemplate(
  tempKeyword: string,
  institute_id: Id | undefined,
  language_code: string | undefined,
  onFailure?: (error: string) => unknown,
): Promise<string> {
  const answer = await send({
    path: 'api/notifications/getSingleNotificationsTemplateKeyword',
    form: { institute_id, tempKeyword, language_code },
    accepts: byStatus,
  });
  if (answer.outcome === 'failed') onFailure?.(answer.error);
  return answer.reply?.data?.contents ?? '';
}
