import { useState } from 'react';
import { openGallery, type PhotoSettings, type PickedFile, pickDocuments, pickImage } from '@/platform/pickers';
import { ErrorAlert } from './alerts';
import { fileParts, type Keeps, type Naming, NOTHING, type Source, withPicked } from './attachments';

interface Settings extends PhotoSettings {
  keeps?: Keeps;
  /** The type of documents offered: PDF files unless given. */
  documentType?: string;
  severalDocuments?: boolean;
  /** Refuses documents of more than 5 MB. */
  smallDocuments?: boolean;
  /** Called when something has been added. */
  onAdd?: (source: Source) => void;
}

/** The files attached to a form: the whole goes to `Attachments`, and `parts()` into the request. */
export function useAttachments({ keeps = 'all', onAdd, ...settings }: Settings = {}) {
  const [picked, setPicked] = useState(NOTHING);

  const add = (source: Source, files: PickedFile[]) => {
    if (!files.length) return;
    setPicked((old) => withPicked(old, source, files, keeps));
    onAdd?.(source);
  };
  const close = (source: Source) => (_file: PickedFile, index: number) =>
    setPicked((old) => ({ ...old, [source]: old[source].filter((_, at) => at !== index) }));

  return {
    CapturedImages: picked.camera,
    GalleryImages: picked.gallery,
    DocumentsPicked: picked.documents,
    captureImage: async () => add('camera', await pickImage(settings)),
    picPhoto: async () => add('gallery', await openGallery(settings, keeps !== 'none')),
    pickDoc: async () => {
      const files = await pickDocuments({ type: settings.documentType, several: settings.severalDocuments });
      if (settings.smallDocuments && files.some(({ size = 0 }) => size > 5_000_000)) {
        ErrorAlert('Your Attachment size is more than 5MB which is not allowed');
      } else add('documents', files);
    },
    closeCapturedImage: close('camera'),
    closeGalleryfile: close('gallery'),
    closeDocument: close('documents'),
    clear: () => setPicked(NOTHING),
    count: fileParts(picked).length,
    /** The file parts of the request. They go under the usual names unless `name` says others. */
    parts: (name?: Naming) => fileParts(picked, name),
  };
}

export type AttachmentsOfForm = ReturnType<typeof useAttachments>;
