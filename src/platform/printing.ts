import { File, Paths } from 'expo-file-system';
import { printAsync, printToFileAsync, selectPrinterAsync } from 'expo-print';
import { Platform } from 'react-native';
import { storeFile } from './downloads';

export interface Printer {
  name: string;
  url: string;
}

/** A4, in points. */
const PAPER = { width: 595, height: 842 };

interface Sheet {
  /** In points; A4 unless given. */
  size?: typeof PAPER;
  /** The file stays among the client's documents. Otherwise the phone may clear it away. */
  keep?: boolean;
}

/** Makes a PDF file of a page. Gives its path, as `printFile` takes it. */
export async function makePdf(html: string, name: string, { size = PAPER, keep }: Sheet = {}) {
  // The phone's larger letters are for its screen, not for paper.
  const { uri } = await printToFileAsync({ html, ...size, textZoom: 100 });
  const file = new File(keep ? Paths.document : Paths.cache, `${name}.pdf`);
  await new File(uri).move(file, { overwrite: true });
  return file.uri;
}

/** Puts a copy of a document where people find it, and gives the place. An iPhone has no such place. */
export const keepCopy = async (path: string) => (Platform.OS === 'ios' ? undefined : storeFile(path));

/** Makes a PDF file of a page and puts it where people find it. Gives the place, unless they chose it themselves. */
export const savePdf = async (html: string, name: string) => storeFile(await makePdf(html, name));

/** iOS fails when somebody closes its dialog, just as it does for lack of paper. */
const orNothing = <T>(work: Promise<T>) => work.catch(() => undefined);

/** Opens the system's print dialog for a PDF file. */
export const printFile = (path: string) =>
  orNothing(
    (async () => {
      // The phone may have cleared it away since; Android would end the client for that.
      if (new File(path).exists) await printAsync({ uri: path });
    })(),
  );

/** A phone keeps nothing of what was printed on its pages. */
export const forgetPrinted = () => {};

/** Where the system lets people choose a printer beforehand: printing there opens no dialog. */
export const printers =
  Platform.OS === 'ios'
    ? {
        choose: () => orNothing<Printer>(selectPrinterAsync()),
        print: (html: string, { url }: Printer) => orNothing(printAsync({ html, printerUrl: url })),
      }
    : null;
