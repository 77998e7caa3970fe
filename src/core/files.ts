/** What kind of file a name or an address stands for: the text after its last dot, in small letters; "" without one. */
export const fileKind = (name: string) => /\.([^./]+)$/.exec(name.split(/[?#]/)[0]!)?.[1]?.toLowerCase() ?? '';

export const isPicture = (name: string) => ['jpg', 'jpeg', 'png', 'gif', 'webp'].includes(fileKind(name));
