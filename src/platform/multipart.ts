import { File } from 'expo-file-system';
import { type BytesPart, multipartBody } from './multipartBody';
import type { PickedFile } from './pickers';

export interface Multipart {
  /** Its type, where it has to be named. */
  type?: string;
  body: BodyInit;
  /** Of its files, in bytes. */
  size: number;
}

/** The body of a form with files. The phones' own would send "Letter one.pdf" as "Letter%20one.pdf". */
export async function multipart(parts: [name: string, part: string | PickedFile][]): Promise<Multipart> {
  const read: [string, string | BytesPart][] = [];
  let size = 0;
  for (const [name, part] of parts) {
    if (typeof part === 'string') {
      read.push([name, part]);
      continue;
    }
    const bytes = await new File(part.uri).bytes();
    size += bytes.length;
    read.push([name, { name: part.name, type: part.type, bytes }]);
  }
  return { ...multipartBody(read), size };
}
