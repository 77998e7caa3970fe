/** The address of a file in a folder of the server, whatever signs its name holds. */
export const fileAddress = (folder: string, name: string) => folder + name.split('/').map(encodeURIComponent).join('/');

/** The name at the end of an address, without what follows a "?" or "#". */
const lastName = (address: string) => address.split(/[?#]/)[0]!.replace(/^.*\//, '');

/** What kind of file a name or an address stands for: the text after its last dot, in small letters; "" without one. */
export const fileKind = (name: string) => /\.([^.]+)$/.exec(lastName(name))?.[1]?.toLowerCase() ?? '';

export const isPicture = (name: string) => ['jpg', 'jpeg', 'png', 'gif', 'webp'].includes(fileKind(name));

/** The name under which a file from the server is saved on the device: its own, without what could lead to another place. */
export function fileName(address: string) {
  let name = lastName(address);
  try {
    name = decodeURIComponent(name);
  } catch {} // a "%" that was never meant as a code
  return name.replace(/[\\/:*?"<>|#%\p{Cc}]/gu, '_').replace(/^\.+/, '') || 'file';
}
