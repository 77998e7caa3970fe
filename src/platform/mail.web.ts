import type { Mail } from './mail';

/** A link to the mail program carries nothing but text. */
export const mailTakesFiles = false;

/** Opens the mail program that the browser knows. Whether there is one, no page can tell. */
export async function writeMail({ to, subject, text }: Mail) {
  window.open(`mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(text)}`, '_self');
  return true;
}
