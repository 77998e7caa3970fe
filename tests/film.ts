/*
 * Turns a text into a one-frame grey video of its QR code, and reads the text back off a picture
 * of such a code. Both ways load the WebAssembly binary from the installed package first.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import * as reader from 'zxing-wasm/reader';
import * as writer from 'zxing-wasm/writer';

const WIDTH = 640;
const HEIGHT = 480;
const SCALE = 12;

const wasm = (path: string) => ({ wasmBinary: readFileSync(require.resolve(path)).buffer as ArrayBuffer });

/** What a scanner reads off the picture of a code. */
export async function readCard(picture: Buffer) {
  reader.prepareZXingModule({ overrides: wasm('zxing-wasm/reader/zxing_reader.wasm') });
  const [code] = await reader.readBarcodes(new Blob([new Uint8Array(picture)]), { formats: ['QRCode'] });
  // Without a readable code the list is empty and the result is undefined.
  return code?.text;
}

/** Films a card with this code, for the camera that Chromium pretends to have. */
export async function filmCard(text: string, file: string) {
  writer.prepareZXingModule({ overrides: wasm('zxing-wasm/writer/zxing_writer.wasm') });
  const { symbol } = await writer.writeBarcode(text, { format: 'QRCode' });
  const picture = Buffer.alloc(WIDTH * HEIGHT, 235);
  // A symbol 21 modules wide covers 252 pixels, so left is 194. Above 40 modules the code would no
  // longer fit the height.
  const left = (WIDTH - symbol.width * SCALE) / 2;
  const top = (HEIGHT - symbol.height * SCALE) / 2;
  for (const [at, light] of symbol.data.entries())
    if (!light)
      for (let line = 0; line < SCALE; line++) {
        const start = (top + Math.floor(at / symbol.width) * SCALE + line) * WIDTH + left + (at % symbol.width) * SCALE;
        picture.fill(16, start, start + SCALE);
      }
  // Two colour planes at a quarter of the picture's size each make half its bytes.
  const colourless = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const head = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`;
  writeFileSync(file, Buffer.concat([Buffer.from(`${head}FRAME\n`), picture, colourless]));
}
