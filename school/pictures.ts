const HUES = [205, 160, 25, 275, 340, 45];

/** The school seen from its lawn, behind everybody's name. */
const building = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 400" width="800" height="400">
<rect width="800" height="400" fill="#7FB2D9"/><rect y="300" width="800" height="100" fill="#5E9C5A"/>
<g fill="#D9A27A"><rect x="120" y="170" width="560" height="140"/><rect x="330" y="110" width="140" height="200"/></g>
<g fill="#8C3B2E"><path d="M105 170h205l-20-40H125zM490 170h205l-20-40H510zM315 112h170l-85-62z"/></g>
<g fill="#F7E9C8">${[150, 215, 500, 565, 630].map((x) => `<rect x="${x}" y="200" width="34" height="52"/>`).join('')}</g>
<rect x="378" y="240" width="44" height="70" fill="#5A2E22"/><circle cx="400" cy="160" r="22" fill="#F7E9C8"/></svg>`;

/** A plain picture in place of a photo or a logo: the first letter of its name on a colour of its own. */
export function picture(path: string) {
  if (path.includes('institute_logo')) return building;
  const name = path.slice(path.lastIndexOf('/') + 1);
  const letter = name.startsWith('NoImage') ? '?' : (name[0] ?? '').toUpperCase();
  const hue = HUES[[...name].reduce((sum, sign) => sum + sign.charCodeAt(0), 0) % HUES.length];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">
<rect width="200" height="200" fill="hsl(${hue} 45% 45%)"/>
<text x="100" y="138" font-family="sans-serif" font-size="110" fill="white" text-anchor="middle">${letter}</text></svg>`;
}

/** A PDF document of one page, on which its name stands. */
export function document(path: string) {
  const name = path.slice(path.lastIndexOf('/') + 1).replace(/[()\\]/g, '');
  const text = `BT /F 36 Tf 60 740 Td (${name}) Tj ET`;
  return `%PDF-1.4
1 0 obj <</Type/Catalog/Pages 2 0 R>> endobj
2 0 obj <</Type/Pages/Kids[3 0 R]/Count 1>> endobj
3 0 obj <</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>> endobj
4 0 obj <</Length ${text.length}>> stream
${text}
endstream endobj
5 0 obj <</Type/Font/Subtype/Type1/BaseFont/Helvetica>> endobj
trailer <</Root 1 0 R>>
%%EOF`;
}
