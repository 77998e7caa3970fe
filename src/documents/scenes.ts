/*
 * Declares what the two document scenes take and which component draws each; `viewpdf` takes
 * either bag, and `PdfViewScreen` tells them apart by `idforPdf`.
 */
import type { SceneTable } from '@/core/scenes';
import type { ReceiptPrintParams } from './challan';
import PdfViewScreen from './PdfViewScreen';
import PrintScreen from './PrintScreen';
import type { PayslipViewParams } from './payslip';

declare module '@/core/scenes' {
  interface SceneParams {
    viewpdf: PayslipViewParams | ReceiptPrintParams;
    /** The path of a PDF file, as `makePdf` gives it. */
    print: { path: string };
  }
}

export const documentScenes = {
  viewpdf: { screen: PdfViewScreen },
  print: { screen: PrintScreen },
} satisfies SceneTable;
