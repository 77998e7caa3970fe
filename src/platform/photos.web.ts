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

/** A file that can't be read as a picture has no size; making it ready fails. */
async function photoOf(file: File): Promise<Photo> {
  const { width, height, close } = await createImageBitmap(file).then(
    (picture) => ({ width: picture.width, height: picture.height, close: () => picture.close() }),
    () => ({ width: 0, height: 0, close: () => {} }),
  );
  close();
  return { uri: URL.createObjectURL(file), width, height, fileName: file.name };
}

async function photosOf(files: File[]) {
  const photos: Photo[] = [];
  for (const file of files) photos.push(await photoOf(file));
  return photos;
}

/** A browser without a camera asks for a file. */
export const takePhoto = async (_crop: boolean) => photosOf(await chooseFiles({ capture: 'environment' }));
export const choosePhotos = async (several: boolean) => photosOf(await chooseFiles({ multiple: several }));
