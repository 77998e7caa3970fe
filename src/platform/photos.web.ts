import type { Photo } from './photos';

export type { Photo } from './photos';

/** The browser's own chooser of files. */
const chooseFiles = (settings: { multiple?: boolean; capture?: string }) =>
  new Promise<File[]>((done) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept: 'image/*', hidden: true }, settings);
    const end = () => {
      input.remove();
      done([...(input.files ?? [])]);
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    document.body.append(input);
    input.click();
  });

/** A file that can't be read as a picture fails. */
export async function sizeOf({ uri }: Photo) {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const { width, height } = picture;
  picture.close();
  return { width, height };
}

const photosOf = (files: File[]): Photo[] =>
  files.map((file) => ({ uri: URL.createObjectURL(file), fileName: file.name }));

/** A browser without a camera asks for a file. */
export const takePhoto = async (_crop: boolean) => photosOf(await chooseFiles({ capture: 'environment' }));
export const choosePhotos = async (several: boolean, _crop = false) =>
  photosOf(await chooseFiles({ multiple: several }));
