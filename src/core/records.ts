/** The records of a list that the server sent. What isn't one, as null in the place of a row, costs no other. */
export const recordsIn = (data: unknown): any[] => (Array.isArray(data) ? data.filter(Boolean) : []);
