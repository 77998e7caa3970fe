import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import type { PickedFile } from './pickers';

export interface Mail {
  to: string;
  subject: string;
  text: string;
  files: PickedFile[];
}

export const mailTakesFiles = true;

/** Opens the device's mail program with a mail that is ready to be sent. False where there is no such program. */
export async function writeMail({ to, subject, text, files }: Mail) {
  if (!(await isAvailableAsync())) return false;
  await composeAsync({ recipients: [to], subject, body: text, attachments: files.map(({ uri }) => uri) });
  return true;
}
