import * as ImagePicker from 'expo-image-picker';

/** A photo as it was chosen, before it is made ready to send. */
export interface Photo {
  uri: string;
  /** Known at once on phones only. */
  width?: number;
  height?: number;
  fileName?: string | null;
}

export const sizeOf = async ({ width = 0, height = 0 }: Photo) => ({ width, height });

/** Takes a photo; null when the user doesn't, or may not. */
export async function takePhoto(crop: boolean): Promise<Photo[] | null> {
  const { granted } = await ImagePicker.requestCameraPermissionsAsync();
  return granted ? (await ImagePicker.launchCameraAsync({ allowsEditing: crop })).assets : null;
}

/** Lets the user choose photos of the library. */
export const choosePhotos = async (several: boolean, crop = false): Promise<Photo[] | null> => {
  const settings = { allowsMultipleSelection: several, orderedSelection: several, allowsEditing: crop };
  return (await ImagePicker.launchImageLibraryAsync(settings)).assets;
};
