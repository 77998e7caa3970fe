/** A date that was never set comes from the server as "0000-00-00", which would be read as a day of 1899. */
export const knownDate = (date: string | null | undefined) => (date?.startsWith('0000') ? null : date || null);
