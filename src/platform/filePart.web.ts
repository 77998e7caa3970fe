import type { PickedFile } from './pickers';

/** A picked file as a part of a request. */
export const filePart = async ({ uri, name, type }: PickedFile): Promise<Blob> =>
  new File([await (await fetch(uri)).blob()], name, { type });
