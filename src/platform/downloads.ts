import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

/** Android from version 11 on lets every app save files; earlier ones ask for a permission. */
const GUARDED = Platform.OS === 'android' && Platform.Version < 30;

const permitted = async () => (await requestPermissionsAsync(true)).granted;

/** Whether documents may be saved on the device: asks the user, where the system wants that. */
export const mayStore = async () => !GUARDED || permitted();

const fetched = (address: string, name: string) =>
  File.downloadFileAsync(address, new File(Paths.cache, name), { idempotent: true });

/** Puts a picture from the server into the photo library. */
export async function savePicture(address: string, name: string) {
  if (GUARDED || Platform.OS === 'ios') await permitted();
  await Asset.create((await fetched(address, name)).uri);
}

/** A place among the downloads that no earlier file has. */
async function freePath(name: string) {
  const [, stem, ending] = /^(.+?)(\.[^.]+)?$/.exec(name)!;
  const folder = BlobUtil.fs.dirs.LegacyDownloadDir;
  let path = `${folder}/${name}`;
  for (let copy = 2; await BlobUtil.fs.exists(path); copy++) path = `${folder}/${stem} (${copy})${ending ?? ''}`;
  return path;
}

/** Saves a document from the server among the downloads and gives its place. On iOS the user chooses the place. */
export async function saveDocument(address: string, name: string): Promise<string | undefined> {
  if (Platform.OS === 'ios') {
    await shareAsync((await fetched(address, name)).uri);
    return;
  }
  const path = await freePath(name);
  const download = { useDownloadManager: true, notification: true, mediaScannable: true, title: name, path };
  return (await BlobUtil.config({ addAndroidDownloads: download }).fetch('GET', address)).path();
}

/** Puts a document that the client has made in the same place. */
export async function storeFile(uri: string): Promise<string | undefined> {
  if (Platform.OS === 'ios') {
    await shareAsync(uri);
    return;
  }
  const file = decodeURIComponent(uri);
  const path = await freePath(file.slice(file.lastIndexOf('/') + 1));
  await BlobUtil.fs.cp(file, path);
  // The phone lists it at once.
  await BlobUtil.fs.scanFile([{ path, mime: 'application/pdf' }]).catch(() => {});
  return path;
}
