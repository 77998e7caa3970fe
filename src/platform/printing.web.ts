export type { Printer } from './printing';

/** A browser writes no file by itself. */
export const keepCopy = async (_path: string): Promise<string | undefined> => undefined;

/** The page, under its name, stands for a PDF file. */
export async function makePdf(html: string, name: string, _sheet: object = {}) {
  const page = new DOMParser().parseFromString(html, 'text/html');
  page.title = name;
  const base = page.createElement('base');
  base.href = document.baseURI; // or relative addresses would lead nowhere
  page.head.prepend(base);
  const text = `<!DOCTYPE html>${page.documentElement.outerHTML}`;
  return URL.createObjectURL(new Blob([text], { type: 'text/html;charset=utf-8' }));
}

/** How long a document waits for its pictures, in milliseconds: it is better printed without the logo than never. */
const PATIENCE = 5000;

let frame: HTMLIFrameElement | undefined;

/** Takes what was printed last out of the page. Not before its screen is left: a browser may read it while its dialog is open. */
export const forgetPrinted = () => frame?.remove();

async function print(path: string) {
  forgetPrinted();
  const page = document.createElement('iframe');
  frame = page;
  page.sandbox.add('allow-same-origin', 'allow-modals'); // it may be printed, and runs no scripts
  page.style.cssText = 'position:fixed;width:0;height:0;border:0;visibility:hidden';
  page.src = path;
  const loaded = new Promise((done) => page.addEventListener('load', done));
  document.body.append(page);
  const alarm = setTimeout(() => {
    for (const picture of page.contentDocument?.images ?? []) if (!picture.complete) picture.removeAttribute('src');
  }, PATIENCE);
  await loaded;
  clearTimeout(alarm);
  // The browser names the PDF file after the window.
  const { title } = document;
  document.title = page.contentDocument!.title;
  page.contentWindow!.addEventListener('afterprint', () => {
    document.title = title;
  });
  page.contentWindow!.print();
}

/** People choose in the browser's dialog whether the page becomes a file, and where. */
export const savePdf = async (html: string, name: string) => print(await makePdf(html, name));

export const printFile = (path: string) => print(path).catch(() => {});

export const printers = null;
