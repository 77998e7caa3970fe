import * as DocumentPicker from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { Platform } from 'react-native';
import { choosePhotos, type Photo, sizeOf, takePhoto } from './photos';

export type { Photo } from './photos';

/** A file that the user has picked: a preview shows its `uri`, a request takes the whole record as a part. */
export interface PickedFile {
  uri: string;
  name: string;
  type: string;
  /** In bytes; known of documents. */
  size?: number;
  /** The picture itself, where it was asked for. */
  base64?: string;
}

export interface PhotoSettings {
  /** From 0 to 1. */
  quality?: number;
  /** Lets the user crop a single photo. */
  crop?: boolean;
}

const LARGEST = { width: 720, height: 1280 };

/** A photo as it is sent. Fails for a file that is none. */
export async function prepared(photo: Photo, quality = 0.8, base64 = false): Promise<PickedFile> {
  const { width, height } = await sizeOf(photo);
  if (!width || !height) throw new Error('Not a picture');
  const work = ImageManipulator.manipulate(photo.uri);
  const share = Math.min(LARGEST.width / width, LARGEST.height / height, 1);
  const size = { width: Math.round(width * share), height: Math.round(height * share) };
  if (share < 1) work.resize(size);
  // What is transparent would turn black.
  if (Platform.OS === 'web') work.extent({ ...size, backgroundColor: 'white' });
  const picture = await work.renderAsync();
  const saved = await picture.saveAsync({ compress: quality, format: SaveFormat.JPEG, base64 });
  picture.release();
  work.release();
  // Its own name where it has one; whatever it was, it is a JPEG now.
  const name = photo.fileName || saved.uri.slice(saved.uri.lastIndexOf('/') + 1);
  return {
    uri: saved.uri,
    name: `${name.replace(/\.\w+$/, '')}.jpg`,
    type: 'image/jpeg',
    ...(base64 && { base64: saved.base64 }),
  };
}

/** A picker that is cancelled, refused or fails picks nothing. */
const orNothing = <T>(picking: Promise<T[] | null>): Promise<T[]> =>
  picking.then(
    (picked) => picked ?? [],
    () => [],
  );

export const pickImage = ({ crop = false }: PhotoSettings = {}) => orNothing(takePhoto(crop));

/** Picks photos from the library, in the order in which they were chosen. */
export const openGallery = (several = true) => orNothing(choosePhotos(several));

export type PhotoFrom = 'camera' | 'gallery';

/** One photo, ready to use; nothing where the picker is left. A file that is no picture fails. */
export async function pickPhoto(
  from: PhotoFrom,
  { quality, crop = false, base64 }: PhotoSettings & { base64?: boolean } = {},
): Promise<PickedFile | undefined> {
  const [photo] = await orNothing(from === 'camera' ? takePhoto(crop) : choosePhotos(false, crop));
  return photo && prepared(photo, quality, base64);
}

/** Picks documents: PDF files unless another type is named. */
export const pickDocuments = ({ type = 'application/pdf', several = false } = {}) =>
  orNothing<PickedFile>(
    DocumentPicker.getDocumentAsync({ type, multiple: several, base64: false }).then(({ assets }) =>
      (assets ?? []).map(({ uri, name, size, mimeType }) => {
        // A phone offers nothing else, though it can't always name the type. A browser tells it by the name's ending alone.
        const asAsked = type !== '*/*' && (Platform.OS !== 'web' || !/\.\w+$/.test(name));
        return { uri, name, size, type: asAsked ? type : mimeType || 'application/octet-stream' };
      }),
    ),
  );
