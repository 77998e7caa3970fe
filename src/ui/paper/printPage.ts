import type { OwnScene } from '@/core/scenes';
import { showAlert } from '@/platform/alerts';
import { mayStore } from '@/platform/downloads';
import { keepCopy, makePdf } from '@/platform/printing';

type Sheet = Parameters<typeof makePdf>[2];

/** Makes a document of a page and goes on from its scene to where it is printed. */
export async function printPage(scene: OwnScene, html: string, name: string, sheet?: Sheet) {
  // A name that holds a slash, as a number may, would name a folder.
  const path = await makePdf(html, name.replaceAll('/', '_'), { ...sheet, keep: true });
  scene.open('print', { path });
  return path;
}

/** The same for a card that people keep: it is said where a copy lies. */
export async function printCard(scene: OwnScene, html: string, name: string, sheet?: Sheet) {
  const path = await printPage(scene, html, name, sheet);
  const place = (await mayStore()) && (await keepCopy(path).catch(console.error));
  if (place) showAlert({ title: 'Success', text: `Image is Saved to ${place}` });
}
