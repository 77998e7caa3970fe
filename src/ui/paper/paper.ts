import { html, Markup } from '@/core/html';
import { theme } from '../theme';

/**
 * The look of everything that the school prints. It fits any width: a phone reads it as a page of its own, a wider screen
 * shows the sheet as it lies on a desk, and paper gets the same sheet.
 */
const look = () => `
@page { margin: 0 }
* { box-sizing: border-box; margin: 0 }
html { color-scheme: light; background: white; -webkit-text-size-adjust: 100%;
  -webkit-print-color-adjust: exact; print-color-adjust: exact }
body { font: 15px/1.45 -apple-system, Roboto, 'Helvetica Neue', Arial, sans-serif; color: ${theme.text};
  overflow-wrap: anywhere; font-variant-numeric: tabular-nums }
main { max-width: 794px; margin: auto; padding: 56px; -webkit-box-decoration-break: clone; box-decoration-break: clone }

main > *, .together > * { margin-top: 28px }
header { display: flex; align-items: center; padding-bottom: 20px; border-bottom: 3px solid ${theme.main} }
main > header { margin-top: 0 }
header img { max-width: 130px; max-height: 64px; margin-right: 18px; object-fit: contain }
.school { flex: 1; font: 600 25px/1.2 Georgia, 'Noto Serif', 'Times New Roman', serif; color: ${theme.main} }
.title { max-width: 45%; margin-left: 24px; text-align: right; color: ${theme.faint} }
h1 { font-size: 15px; letter-spacing: 2px; text-transform: uppercase; color: ${theme.main} }
h2 { font-size: 12px; letter-spacing: 1.5px; text-transform: uppercase; color: ${theme.main} }

dl div, .together { break-inside: avoid }
h2 { break-after: avoid }
.total { break-before: avoid }
.facts, .columns { display: grid; grid-template-columns: 1fr 1fr; gap: 14px 32px }
.facts dt { font-size: 12px; color: ${theme.faint} }
.facts dd { font-weight: 600 }

.account { display: flex; flex-direction: column }
.account h2 { padding-bottom: 8px; border-bottom: 1px solid ${theme.line} }
.amounts { flex: 1; padding: 6px 0 }
.amounts div, .total, .sum { display: flex; justify-content: space-between; align-items: baseline; gap: 16px }
.amounts div { padding: 5px 0 }
.amounts dd, b { flex: none }
.total { padding-top: 9px; border-top: 1px solid ${theme.main}; font-weight: 600 }
.sum, .due .total { padding: 14px 18px; border: 1px solid ${theme.main}; border-radius: 6px; font-weight: 400 }
.sum, .due > :first-child .total { background: ${theme.main}; color: white }
.sum b, .due b { font-size: 21px }
.signatures { padding-top: 64px; color: ${theme.faint}; font-size: 12px }
.signatures p { padding-top: 6px; border-top: 1px solid ${theme.faint} }

@media print {
  main > *, .together > * { margin-top: 22px }
  .signatures { padding-top: 48px }
  .amounts div { padding: 3px 0 }
}
@media screen and (min-width: 860px) {
  html { background: ${theme.page} }
  main { min-height: 1123px; margin: 28px auto; background: white; box-shadow: 0 2px 16px rgb(0 0 0 / 15%) }
}
@media screen and (max-width: 560px) {
  main { padding: 22px 18px 32px }
  header { flex-wrap: wrap }
  header img { max-width: 96px }
  .school { font-size: 21px }
  .title { flex-basis: 100%; max-width: none; margin: 14px 0 0; text-align: left }
  .facts { grid-template-columns: 1fr; row-gap: 8px }
  .columns { grid-template-columns: 1fr; row-gap: 28px }
  .facts div { display: flex; justify-content: space-between; align-items: baseline; gap: 20px }
  .facts dt { flex: none }
  .facts dd { text-align: right }
  .signatures { display: none }
}`;

/** A whole page around its body. No script runs in it, wherever it is shown or printed. */
export const paper = (title: string, body: Markup) =>
  html`<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<title>${title}</title>
<meta name="viewport" content="width=device-width">
<meta http-equiv="Content-Security-Policy" content="script-src 'none'">
<style>${new Markup(look())}</style>
</head>
<body><main>${body}</main></body>
</html>`.text;
