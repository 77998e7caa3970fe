import { formBody } from '@/core/server';
import { settings } from '@/core/settings';

/** The page of the school's live chat, which is told whose account it serves; none while a part of that is missing. */
export function chatAddress({ page, licence, clientId, redirectUrl } = settings.chat) {
  if (!page || !licence || !clientId || !redirectUrl) return undefined;
  const account = formBody({ license: licence, client_id: clientId, redirect_uri: redirectUrl });
  return `${page}${page.includes('?') ? '&' : '?'}${account}`;
}
