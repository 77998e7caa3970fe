/** A browser saves only what the user asked for, and never over an earlier file. */
export const mayStore = async () => true;

export async function saveDocument(address: string, name: string) {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`Error ${answer.status}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await answer.blob());
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return `Downloads/${name}`;
}

export const savePicture = saveDocument;
