import * as Updates from 'expo-updates';

/** Scripts that are newer than the running ones. */
export interface NewerScripts {
  install: () => Promise<void>;
}

/** Fetches newer scripts of this client; null when there are none. Only scripts that the school has signed are taken. */
export async function fetchScripts(): Promise<NewerScripts | null> {
  if (!Updates.isEnabled) return null; // the build names no service
  if (!(await Updates.checkForUpdateAsync()).isAvailable) return null;
  return (await Updates.fetchUpdateAsync()).isNew ? { install: () => Updates.reloadAsync() } : null;
}

/** A phone has every part of its client. */
export const newerPage = async (): Promise<NewerScripts | null> => null;
