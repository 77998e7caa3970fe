/*
 * Writes both faces of a student's identity card as one HTML page and returns it as a string.
 * `idCard` fills in the words and pictures, and `look` gives the style for the same `lying` flag.
 * Upright, two faces of 300px and a gap of 20px fit beside each other in the 784px that `main` has
 * at its widest; lying, they stand in a column. A lying face needs 430px and 16px of padding, so
 * shrinking begins at 445px; at 0.8 those 446px take about 357px, and the next step begins at
 * 356px.
 */
import { html, Markup } from '@/core/html';
import type { InstituteRecord } from '@/core/login';
import { settings } from '@/core/settings';
import type { StudentRecord } from '../students/students';

/** What a student's identity card is made of. */
export interface IdCardViewParams {
  title?: string;
  /** The photo, with its bytes. */
  idcardImage: { data: string };
  /** The register number as a code, by the address of its picture. */
  QRCode: { uri: string; width: number; height: number };
  /**
   * The class and the section are nested records, and the card can be made without either.
   */
  StudentDetails: StudentRecord;
  /**
   * Optional: the logo, the name and the address are each read with `?.`, so a card without an
   * institute doesn't throw.
   */
  InstituteAddress?: InstituteRecord & { address?: string };
}

/** A phone shows the lying card as it is, only smaller: beside the photo there would be no room for words. */
const SMALLER = `
@media screen and (max-width: 445px) { main { zoom: 0.8 } }
@media screen and (max-width: 356px) { main { zoom: 0.7 } }`;

/** The measures of the two layouts: upright, the photo stands over the words; lying, beside them. */
const look = (lying: boolean) => `
* { box-sizing: border-box }
@page { margin: 0 }
html { -webkit-print-color-adjust: exact; print-color-adjust: exact }
body { margin: 0; font-family: Arial, sans-serif; color: #111; overflow-wrap: anywhere }
main { max-width: 800px; margin: auto; padding: 20px 8px; display: flex; flex-wrap: wrap; justify-content: center;
  align-items: ${lying ? 'center' : 'flex-start'}; gap: ${lying ? '50px' : '20px'}; ${lying ? 'flex-direction: column' : ''} }
.face { width: 100%; max-width: ${lying ? 430 : 300}px; border: 1px solid #111; border-radius: 5px; break-inside: avoid }
.band { padding: 5px; background: #f126f6; text-align: center; line-height: 25px }
.band:first-child { border-radius: 5px 5px 0 0 }
.band:last-child { border-radius: 0 0 5px 5px }
.school { display: flex; gap: 20px; font-weight: 600; line-height: 40px; text-transform: uppercase; text-align: left }
.school img { width: 40px; height: 40px; border-radius: 50%; flex: none }
h1 { margin: 0; font-size: 16px; line-height: 40px }
.body { min-height: ${lying ? 290 : 400}px; background: #00fe8f; padding: 10px; ${lying ? 'display: flow-root' : ''} }
.photo { ${lying ? 'float: left; width: 130px; height: 130px; margin-right: 10px' : 'display: block; width: 30%; margin: 0 auto 10px'}; object-fit: cover }
dl { margin: 0; ${lying ? 'margin-left: 140px' : ''} }
dl div { display: flex; font-size: 14px; line-height: ${lying ? 26 : 28}px }
dt { width: 100px; flex: none; font-weight: 600 }
dd { margin: 0 0 0 20px }
.signature { clear: both; ${lying ? 'text-align: left; padding-left: 30px' : 'text-align: right'}; font-size: 14px }
.signature img { display: inline-block; width: 50px; height: 50px }
.signature span { display: block; min-height: ${lying ? 0 : 10}px }
.back { min-height: ${lying ? 220 : 400}px; ${lying ? 'padding-top: 70px; display: flex; align-items: flex-start' : 'text-align: center'} }
.back p { margin: 0; padding: 10px; font-size: 14px; line-height: 24px; text-align: justify }
.back img { flex: none }
${lying ? SMALLER : ''}`;

/** Both faces of the card, on a page of their own. No script runs in it. */
export function idCard({ idcardImage, QRCode, StudentDetails, InstituteAddress }: IdCardViewParams, lying: boolean) {
  // `student` keeps the remaining fields, from which the roll number, the phone number and the
  // address are read below.
  const { first_name, last_name, ClassRef, SectionRef, ...student } = StudentDetails;
  // The rows appear on the card in this order. The empty fallbacks keep the words "null" and
  // "undefined" out of the joined texts: class "7" without a section gives "7 - ".
  const lines = [
    ['Name', `${first_name ?? ''} ${last_name ?? ''}`],
    ['Class', `${ClassRef?.class_name ?? ''} - ${SectionRef?.section_name ?? ''}`],
    ['Roll Number', student.roll_number],
    ['Blood Group', ''],
    ['Contact No', student.mobile_no],
    ['Address', student.permanent_address],
  ];
  // Built once and set into both faces. It has to stay the last child of each, because
  // `.band:last-child` rounds the lower corners.
  const footer = html`<div class="band">${InstituteAddress?.address}</div>`;
  // The photo has to come before the `dl`: in the lying layout it floats left, and the words start
  // 140px in, which is its width of 130px and its margin of 10px. The signature clears that float.
  // A missing logo or signature picture leaves out the whole `img` element. `.text` at the end
  // turns the template into the string that `CardPreview` is given.
  return html`<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<title>ID Card</title>
<meta name="viewport" content="width=device-width">
<meta http-equiv="Content-Security-Policy" content="script-src 'none'">
<style>${new Markup(look(lying))}</style>
</head>
<body><main>
<section class="face">
  <div class="band school">
    ${InstituteAddress?.logo && html`<img src="${InstituteAddress.logo}" alt="">`}
    <span>${InstituteAddress?.name}</span>
  </div>
  <div class="body">
    <img class="photo" src="data:image/jpeg;base64,${idcardImage.data}" alt="">
    <dl>${lines.map(([label, value]) => html`<div><dt>${label}</dt>:<dd>${value}</dd></div>`)}</dl>
    <div class="signature">
      ${settings.signatureImage && html`<img src="${settings.signatureImage}" alt="">`}
      <span>(Signature)</span>
    </div>
  </div>
  ${footer}
</section>
<section class="face">
  <div class="band"><h1>INSTRUCTIONS</h1></div>
  <div class="body back">
    <img src="${QRCode.uri}" width="${QRCode.width}" height="${QRCode.height}" alt="">
    <p>1) Come to School regularly and always be on time. 2) Always be clean, well groomed and in proper school uniform.</p>
  </div>
  ${footer}
</section>
</main></body>
</html>`.text;
}
