import { useState } from 'react';
import { openGallery, type PhotoSettings, type PickedFile, pickDocuments, pickImage } from '@/platform/pickers';
import { ErrorAlert } from './alerts';

export type Source = 'camera' | 'gallery' | 'documents';
type Picked = Record<Source, PickedFile[]>;

const NONE: Picked = { camera: [], gallery: [], documents: [] };

/** What most requests call the files, whatever they are called on the device. */
const NAMES: Record<Source, string> = { camera: 'camera.jpg', gallery: 'photo.jpg', documents: 'Document.pdf' };

interface Settings extends PhotoSettings {
  /** What a pick leaves of earlier ones: "all" adds to them, "kind" drops those of the other two buttons, "none" replaces the one file. */
  keeps?: 'all' | 'kind' | 'none';
  /** The type of documents offered: PDF files unless given. */
  documentType?: string;
  severalDocuments?: boolean;
  /** Refuses documents of more than 5 MB. */
  smallDocuments?: boolean;
  /** Called when something was picked. */
  onAdd?: () => void;
}

/** The files attached to a form. Hand the whole to the attachment bar and the preview strip, and `parts()` to the request. */
export function useAttachments({ keeps = 'all', onAdd, ...settings }: Settings = {}) {
  const [picked, setPicked] = useState(NONE);

  const add = (source: Source, files: PickedFile[]) => {
    if (!files.length) return;
    setPicked((old) => ({
      ...(keeps === 'all' ? old : NONE),
      [source]: keeps === 'none' ? files.slice(0, 1) : [...old[source], ...files],
    }));
    onAdd?.();
  };
  const close = (source: Source) => (_file: PickedFile, index: number) =>
    setPicked((old) => ({ ...old, [source]: old[source].filter((_, at) => at !== index) }));

  return {
    CapturedImages: picked.camera,
    GalleryImages: picked.gallery,
    DocumentsPicked: picked.documents,
    closeCapturedImage: close('camera'),
    closeGalleryfile: close('gallery'),
    closeDocument: close('documents'),
    captureImage: async () => add('camera', await pickImage(settings)),
    picPhoto: async () => add('gallery', await openGallery(settings, keeps !== 'none')),
    pickDoc: async () => {
      const files = await pickDocuments({ type: settings.documentType, several: settings.severalDocuments });
      if (settings.smallDocuments && files.some(({ size = 0 }) => size > 5_000_000)) {
        ErrorAlert('Your Attachment size is more than 5MB which is not allowed');
      } else add('documents', files);
    },
    count: picked.camera.length + picked.gallery.length + picked.documents.length,
    clear: () => setPicked(NONE),
    /** The files in the order in which the server expects them. `name` says what each is called there. */
    parts: (name = (_file: PickedFile, source: Source) => NAMES[source]) =>
      (['camera', 'gallery', 'documents'] as const).flatMap((source) =>
        picked[source].map((file) => ({ ...file, name: name(file, source) })),
      ),
  };
}

export type Attachments = ReturnType<typeof useAttachments>;

/** The files under their own names. */
export const ownName = ({ name }: PickedFile) => name;
