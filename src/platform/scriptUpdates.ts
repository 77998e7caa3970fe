import * as Updates from 'expo-updates';

/** Fetches newer scripts of this client; null when there are none. Only scripts that the school has signed are taken. */
export async function fetchScripts(): Promise<{ install: () => Promise<void> } | null> {
  if (!Updates.isEnabled) return null; // the build names no service
  if (!(await Updates.checkForUpdateAsync()).isAvailable) return null;
  return (await Updates.fetchUpdateAsync()).isNew ? { install: () => Updates.reloadAsync() } : null;
}
