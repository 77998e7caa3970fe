const HUES = [205, 160, 25, 275, 340, 45];

/** A plain picture in place of a photo or a logo: the first letter of its name on a colour of its own. */
export function picture(path: string) {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const letter = name.startsWith('NoImage') ? '?' : (name[0] ?? '').toUpperCase();
  const hue = HUES[[...name].reduce((sum, sign) => sum + sign.charCodeAt(0), 0) % HUES.length];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">
<rect width="200" height="200" fill="hsl(${hue} 45% 45%)"/>
<text x="100" y="138" font-family="sans-serif" font-size="110" fill="white" text-anchor="middle">${letter}</text></svg>`;
}
