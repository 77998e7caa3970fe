import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import { Linking } from 'react-native';
import { type Mail, mailLink } from './mailLink';

/** On an iPhone only Apple's own mail program takes files from others, and only once it has an account. */
export const mailTakesFiles = isAvailableAsync;

/** Opens the device's mail program with a mail that is ready to be sent. False where there is no such program. */
export async function writeMail(mail: Mail) {
  if (!(await mailTakesFiles()))
    return Linking.openURL(mailLink(mail)).then(
      () => true,
      () => false,
    );
  const { to, subject, text, files } = mail;
  await composeAsync({ recipients: [to], subject, body: text, attachments: files.map(({ uri }) => uri) });
  return true;
}
