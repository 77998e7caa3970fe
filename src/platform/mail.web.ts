import { type Mail, mailLink } from './mailLink';

export const mailTakesFiles = async () => false;

/** Opens the mail program that the browser knows. Whether there is one, no page can tell. */
export async function writeMail(mail: Mail) {
  window.open(mailLink(mail), '_self');
  return true;
}
