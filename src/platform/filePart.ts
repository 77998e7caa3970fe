import { File } from 'expo-file-system';
import type { PickedFile } from './pickers';

/** A picked file as a part of a request, in the form in which a phone sends it. */
export async function filePart({ uri, name, type }: PickedFile) {
  const bytes = await new File(uri).bytes();
  return { name, type, size: bytes.length, bytes: async () => bytes } as unknown as Blob;
}
