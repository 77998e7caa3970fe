const SIZE = 100;

/** A text as a code that a scanner reads even where a third of it is worn off. */
export async function qrCodeOf(text: string) {
  const { default: qrcode } = await import('qrcode-generator');
  const code = qrcode(0, 'H');
  // It takes a byte for each letter, and cuts off what goes beyond.
  code.addData(String.fromCharCode(...new TextEncoder().encode(text)));
  code.make();
  const picture = code.createSvgTag({ scalable: true, margin: 0 });
  return { uri: `data:image/svg+xml,${encodeURIComponent(picture)}`, width: SIZE, height: SIZE };
}
