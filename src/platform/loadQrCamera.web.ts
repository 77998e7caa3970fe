import decoder from 'zxing-wasm/reader/zxing_reader.wasm';

/** Not every browser reads codes by itself. The decoder comes with the build; left alone, it would come from elsewhere. */
export async function loadQrCamera() {
  if (!('BarcodeDetector' in window)) {
    const { prepareZXingModule } = await import('barcode-detector');
    prepareZXingModule({ overrides: { locateFile: () => decoder } });
  }
  return import('./QrCamera');
}
