import { useState } from 'react';
import { t } from '@/i18n';
import {
  openGallery,
  type Photo,
  type PhotoSettings,
  type PickedFile,
  pickDocuments,
  pickImage,
  prepared,
} from '@/platform/pickers';
import { ErrorAlert } from './alerts';
import { fileParts, isPdf, type Keeps, type Naming, NOTHING, type PickedBy, withPicked } from './attachments';

interface Settings extends PhotoSettings {
  keeps?: Keeps;
  /** The type of documents offered: PDF files unless given. */
  documentType?: string;
  severalDocuments?: boolean;
  /** Refuses documents of more than 5 MB. */
  smallDocuments?: boolean;
  /** Called when something has been added. */
  onAdd?: (source: PickedBy) => void;
}

/** The files attached to a form: the whole goes to `Attachments`, and `parts()` into the request. */
export function useAttachments({ keeps = 'all', onAdd, ...settings }: Settings = {}) {
  const [picked, setPicked] = useState(NOTHING);
  const [preparing, setPreparing] = useState(0);

  const add = (source: PickedBy, files: PickedFile[]) => {
    if (!files.length) return;
    setPicked((old) => withPicked(old, source, files, keeps));
    onAdd?.(source);
  };
  /** Makes photos ready to send, one after the other: unpacked, each fills tens of megabytes. */
  const addPhotos = async (source: PickedBy, photos: Photo[]) => {
    if (!photos.length) return;
    setPreparing((many) => many + 1);
    const ready: PickedFile[] = [];
    const unreadable: string[] = [];
    for (const photo of photos) {
      await prepared(photo, settings.quality).then(
        (file) => ready.push(file),
        () => unreadable.push(photo.fileName ?? 'Photo'),
      );
    }
    add(source, ready);
    setPreparing((many) => many - 1);
    if (unreadable.length) ErrorAlert(`This picture can't be read: ${unreadable.join(', ')}`);
  };
  const close = (source: PickedBy) => (_file: PickedFile, index: number) =>
    setPicked((old) => ({ ...old, [source]: old[source].filter((_, at) => at !== index) }));

  return {
    CapturedImages: picked.camera,
    GalleryImages: picked.gallery,
    DocumentsPicked: picked.documents,
    captureImage: async () => addPhotos('camera', await pickImage(settings)),
    picPhoto: async () => addPhotos('gallery', await openGallery(keeps !== 'none')),
    pickDoc: async () => {
      const picked = await pickDocuments({ type: settings.documentType, several: settings.severalDocuments });
      // A browser offers PDF files first, but lets people pick any.
      const others = settings.documentType ? [] : picked.filter((file) => !isPdf(file));
      if (others.length) ErrorAlert(t('NO_PDF_DOCUMENT'), undefined, others.map(({ name }) => name).join(', '));
      const files = picked.filter((file) => !others.includes(file));
      if (settings.smallDocuments && files.some(({ size = 0 }) => size > 5_000_000)) {
        ErrorAlert('Your Attachment size is more than 5MB which is not allowed');
      } else add('documents', files);
    },
    closeCapturedImage: close('camera'),
    closeGalleryfile: close('gallery'),
    closeDocument: close('documents'),
    clear: () => setPicked(NOTHING),
    /** Photos have been picked that aren't ready to be sent yet. */
    preparing: preparing > 0,
    count: fileParts(picked).length,
    /** The file parts of the request. They go under the usual names unless `name` says others. */
    parts: (name?: Naming) => fileParts(picked, name),
  };
}

export type AttachmentsOfForm = ReturnType<typeof useAttachments>;
