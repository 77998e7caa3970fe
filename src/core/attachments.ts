import type { PickedFile } from '@/platform/pickers';

/** What has been attached to a form, by the button that added it. */
export interface Picked {
  camera: PickedFile[];
  gallery: PickedFile[];
  documents: PickedFile[];
}
export type PickedBy = keyof Picked;

export const NOTHING: Picked = { camera: [], gallery: [], documents: [] };

/** What a pick leaves of earlier ones: all of them, those of the same button, or nothing: then there is one file at most. */
export type Keeps = 'all' | 'kind' | 'none';

export const withPicked = (old: Picked, source: PickedBy, files: PickedFile[], keeps: Keeps): Picked => ({
  ...(keeps === 'all' ? old : NOTHING),
  [source]: keeps === 'none' ? files.slice(0, 1) : [...old[source], ...files],
});

export const isPdf = ({ type, name }: PickedFile) => type === 'application/pdf' || /\.pdf$/i.test(name);

/** What most requests call the files, whatever their names on the device. */
const NAMES: Record<PickedBy, string> = { camera: 'camera.jpg', gallery: 'photo.jpg', documents: 'Document.pdf' };

export type Naming = (file: PickedFile, source: PickedBy) => string;
export const ownName: Naming = ({ name }) => name;

/** The files in the order in which the server expects them. */
export const fileParts = (picked: Picked, name: Naming = (_file, source) => NAMES[source]): PickedFile[] =>
  (['camera', 'gallery', 'documents'] as const).flatMap((source) =>
    picked[source].map((file) => ({ ...file, name: name(file, source) })),
  );
