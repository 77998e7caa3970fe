import { Linking } from 'react-native';
import { fileKind, fileName, isPicture } from '@/core/files';
import { keepDocument } from '@/core/keepDocument';
import { scenes } from '@/core/scenes';
import { saveDocument } from '@/platform/downloads';
import { isOwnPage } from '@/platform/page';

/** Opens a file from the server: a picture or a PDF document in its viewer, any other as the device thinks best. */
export function openFile(address: string) {
  if (isPicture(address)) scenes.open('imageview', { image: address });
  else if (fileKind(address) === 'pdf') scenes.open('pdfviewer', { document: address });
  else openOutside(address);
}

/** Leaves a file to the device. What would open as a page that can read its reader's login is saved instead. */
export function openOutside(address: string) {
  const isTame = isPicture(address) || fileKind(address) === 'pdf';
  if (isTame || !isOwnPage(address)) void Linking.openURL(address);
  else void keepDocument(() => saveDocument(address, fileName(address)));
}
