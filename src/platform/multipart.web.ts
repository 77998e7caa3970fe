import type { Multipart } from './multipart';
import type { PickedFile } from './pickers';

/** The body of a form with files. The browser names its type, with the boundary. */
export async function multipart(parts: [name: string, part: string | PickedFile][]): Promise<Multipart> {
  const body = new FormData();
  let size = 0;
  for (const [name, part] of parts) {
    if (typeof part === 'string') {
      body.append(name, part);
      continue;
    }
    const content = await (await fetch(part.uri)).blob();
    size += content.size;
    body.append(name, new File([content], part.name, { type: part.type }));
  }
  return { body, size };
}
