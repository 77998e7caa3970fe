import * as SecureStore from 'expo-secure-store';

/** Fields of stored records that rest in the system's encrypted store; the rest of the record would be too long for it. */
const SECRET_FIELDS: Record<string, readonly string[]> = { data: ['accessToken', 'access'] };

const place = (key: string) => `secret.${key}`;

/** Takes the secrets out of a record that is about to be stored, and stores them apart. */
export async function split(key: string, text: string): Promise<string> {
  const names = SECRET_FIELDS[key];
  if (!names) return text;
  const record = JSON.parse(text);
  // An entry that is written over keeps its old setting.
  await forget(key);
  await SecureStore.setItemAsync(
    place(key),
    JSON.stringify(Object.fromEntries(names.map((name) => [name, record[name]]))),
    // A message can wake the client while the phone is locked.
    { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK },
  );
  for (const name of names) delete record[name];
  return JSON.stringify(record);
}

/**
 * Puts the secrets back into the record that was read. Where they are missing, as on a phone restored from a backup, there
 * is no record; one that was stored without any is whole.
 */
export async function join(key: string, text: string | null): Promise<string | null> {
  const names = SECRET_FIELDS[key];
  if (!text || !names) return text;
  const kept = await SecureStore.getItemAsync(place(key));
  return kept && JSON.stringify({ ...JSON.parse(text), ...JSON.parse(kept) });
}

export async function forget(key: string): Promise<void> {
  if (SECRET_FIELDS[key]) await SecureStore.deleteItemAsync(place(key));
}
