/*
 * Checks, with no page opened, how an address gives a file's kind and name, which picked
 * attachments outlast a later pick, and how file names travel in a multipart body. The picking
 * test runs one sequence of picks through withPicked and reads the outcome through fileParts. The
 * multipart test parses its own bytes back, so the body and its type header have to agree.
 */
import { expect, test } from '@playwright/test';
import { fileParts, type Keeps, NOTHING, ownName, withPicked } from '../src/core/attachments';
import { fileKind, fileName } from '../src/core/files';
import { type BytesPart, multipartBody } from '../src/platform/multipartBody';

// The kind is lower-cased while the name keeps its case. A query or fragment counts for neither.
// Slashes that appear only after decoding become underscores, and a lone percent sign, which
// cannot be decoded, must not throw.
test('a file is told by what follows its last dot, and saved under its own name', () => {
  for (const [address, kind, name] of [
    ['https://school.example/uploads/homework/Plan.v2.PDF', 'pdf', 'Plan.v2.PDF'],
    ['uploads/photo.JPG?size=200x200#top', 'jpg', 'photo.JPG'],
    ['https://school.example/files/README', '', 'README'],
    ['uploads/Term%201%20%E2%80%93%20plan.pdf', 'pdf', 'Term 1 – plan.pdf'],
    ['uploads/100%.pdf', 'pdf', '100_.pdf'],
    ['uploads/..%2F..%2Fsecrets.xml', 'xml', '_.._secrets.xml'],
    ['uploads/.pdf', 'pdf', 'pdf'],
    ['uploads/', '', 'file'],
  ] as const) {
    expect.soft(fileKind(address), address).toBe(kind);
    expect.soft(fileName(address), address).toBe(name);
  }
});

test('attachments go out by button, and a pick leaves of the others what the form allows', () => {
  const file = (name: string) => ({ uri: `file:///${name}`, name, type: '' });
  const picks = (keeps: Keeps) => {
    let picked = withPicked(NOTHING, 'documents', [file('plan.pdf')], keeps);
    picked = withPicked(picked, 'gallery', [file('a.jpg'), file('b.jpg')], keeps);
    picked = withPicked(picked, 'camera', [file('c.jpg')], keeps);
    return withPicked(picked, 'camera', [file('d.jpg')], keeps);
  };
  const names = (keeps: Keeps, own?: typeof ownName) => fileParts(picks(keeps), own).map(({ name }) => name);
  // The order follows the buttons, camera first and documents last, although the document was
  // picked first.
  expect(names('all')).toEqual(['camera.jpg', 'camera.jpg', 'photo.jpg', 'photo.jpg', 'Document.pdf']);
  expect(names('all', ownName)).toEqual(['c.jpg', 'd.jpg', 'a.jpg', 'b.jpg', 'plan.pdf']);
  // With 'kind' the camera pick drops plan, a and b, but d.jpg still joins c.jpg. With 'none' only
  // the last pick is left.
  expect(names('kind', ownName)).toEqual(['c.jpg', 'd.jpg']);
  expect(names('none', ownName)).toEqual(['d.jpg']);
});

test('a phone sends the names of files as a browser does', async () => {
  const names = ['Letter one.pdf', 'कक्षा का पत्र.pdf', 'a "b".pdf'];
  const bytes = new Uint8Array([0, 13, 10, 255]);
  const { type, body } = multipartBody([
    ['title', 'Übung\r\n--'],
    ...names.map((name): [string, BytesPart] => ['files', { name, type: 'application/pdf', bytes }]),
  ]);
  expect(new TextDecoder().decode(body)).toContain('filename="a %22b%22.pdf"');
  const form: any = await new Response(body, { headers: { 'Content-Type': type } }).formData();
  const files = form.getAll('files') as globalThis.File[];
  expect(form.get('title')).toBe('Übung\r\n--');
  expect(files.map(({ name }) => name)).toEqual(names);
  expect(new Uint8Array(await files[0]!.arrayBuffer())).toEqual(bytes);
});
