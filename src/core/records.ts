/** The records of a list that the server sent. What isn't one, as null in the place of a row, costs no other. */
export const recordsIn = (data: unknown): any[] => (Array.isArray(data) ? data.filter(Boolean) : []);

/** The first row with each value of a field, which may come as a number here and as text there. */
export function distinct<Row extends object>(rows: Row[], field: keyof Row): Row[] {
  const seen = new Set<string>();
  return rows.filter((row) => {
    const value = String(row[field]);
    return !seen.has(value) && seen.add(value);
  });
}

/** How the server says yes. */
export const isOne = (value: unknown) => value === 1 || value === '1' || value === true;

/** Whether two ids are one: the server sends some as text. */
export const same = (one: unknown, other: unknown) => String(one) === String(other);
