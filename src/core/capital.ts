/** A name as people write it: the server has some without their capital. */
export const capital = (name?: string | null) => name && name[0]!.toUpperCase() + name.slice(1);
