import { File } from 'expo-file-system';
import type { PickedFile } from './pickers';

/** A picked file as a part of a request: on phones its bytes are read when the request is sent. */
export const filePart = async ({ uri, name, type }: PickedFile) =>
  ({ name, type, bytes: () => new File(uri).bytes() }) as unknown as Blob;
