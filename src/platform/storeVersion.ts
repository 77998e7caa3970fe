/*
 * Looks up the version that the system's store lists and compares it with the installed one. Both
 * lookups end in a `Listing`, so the comparison needn't know the store. A failed request rejects
 * `newerInStore` too.
 */
import * as Application from 'expo-application';
import { Platform } from 'react-native';
import { isNewer } from './versions';

interface Listing {
  version?: string;
  page: string;
}

async function appStore(id: string): Promise<Listing | null> {
  const response = await fetch(`https://itunes.apple.com/lookup?bundleId=${id}`);
  const [listing] = (await response.json()).results;
  return listing ? { version: listing.version, page: listing.trackViewUrl } : null;
}

async function playStore(id: string): Promise<Listing> {
  const page = `https://play.google.com/store/apps/details?id=${id}`;
  const text = await (await fetch(`${page}&hl=en`)).text();
  // Needs at least two numbers: `[[["1.10"]]` gives 1.10, `[[["7"]]` nothing. Without a match
  // `version` is undefined, which counts as no newer version.
  return { version: /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(text)?.[1], page };
}

/** The address of the store's page when it lists a newer version than the installed one, else null. */
export async function newerInStore(): Promise<string | null> {
  const { applicationId, nativeApplicationVersion: installed } = Application;
  if (!applicationId || !installed) return null;
  const listing = await (Platform.OS === 'ios' ? appStore(applicationId) : playStore(applicationId));
  return listing?.version && isNewer(listing.version, installed) ? listing.page : null;
}
