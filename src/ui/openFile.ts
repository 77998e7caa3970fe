import { Linking } from 'react-native';
import { fileKind, isPicture } from '@/core/files';
import { scenes } from '@/core/scenes';

/** Opens a file from the server: a picture or a PDF document in its viewer, any other as the device thinks best. */
export function openFile(address: string) {
  if (isPicture(address)) scenes.open('imageview', { image: address });
  else if (fileKind(address) === 'pdf') scenes.open('pdfviewer', { document: address });
  else void Linking.openURL(address);
}
