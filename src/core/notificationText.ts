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

/** Fills a template's marks in one pass, the longest first, so that what people typed stays as they typed it. */
export function fillMarks(template: string, values: Record<string, string | undefined>) {
  const marks = Object.keys(values).sort((one, other) => other.length - one.length);
  return template.replace(new RegExp(marks.join('|'), 'g'), (mark) => values[mark] ?? '');
}
