export interface BytesPart {
  name: string;
  type: string;
  bytes: Uint8Array;
}

/** A name within a header, as browsers write it: as it is, but for what would end it. */
const quoted = (name: string) =>
  `"${name.replace(/["\r\n]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase().padStart(2, '0')}`)}"`;

/** The body of a form with files, as a browser would send it. */
export function multipartBody(parts: [name: string, part: string | BytesPart][]) {
  const boundary = `----form${Math.random().toString(36).slice(2)}${Math.random().toString(36).slice(2)}`;
  const text = new TextEncoder();
  const pieces = parts.flatMap(([name, part]) => {
    const head = `--${boundary}\r\nContent-Disposition: form-data; name=${quoted(name)}`;
    return typeof part === 'string'
      ? [text.encode(`${head}\r\n\r\n${part}\r\n`)]
      : [
          text.encode(`${head}; filename=${quoted(part.name)}\r\nContent-Type: ${part.type}\r\n\r\n`),
          part.bytes,
          text.encode('\r\n'),
        ];
  });
  pieces.push(text.encode(`--${boundary}--\r\n`));
  const body = new Uint8Array(pieces.reduce((sum, { length }) => sum + length, 0));
  let at = 0;
  for (const piece of pieces) {
    body.set(piece, at);
    at += piece.length;
  }
  return { type: `multipart/form-data; boundary=${boundary}`, body };
}
