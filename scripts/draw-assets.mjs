/**
 * Draws the pictures of the build into assets/: `node scripts/draw-assets.mjs [part of a name]`.
 * A school that brings its own artwork replaces the files. CHROMIUM_PATH names the browser that draws.
 */
import { mkdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';

const NAVY = '#003355';
const YELLOW = '#F1C40F';
const RED = '#D32F2F';
const GREY = '#66707A';

/**
 * Hue angles in degrees for oklch(). The first entry of a row in TILES must be one of these names:
 * an unknown one would write "undefined" into the colour without an error. Lightness and chroma
 * are set in `tile`, so a change here turns a family's hue and leaves its brightness alone.
 */
const HUES = { red: 22, orange: 52, amber: 86, green: 150, teal: 190, sky: 232, blue: 258, violet: 295, pink: 350 };

/** The tiles, by family: hue, pictogram and, for one without an outline, the shape behind it. */
const TILES = {
  // People
  'colorfull_icons/profile': ['blue', 'account-circle'],
  'colorfull_icons/students': ['blue', 'account-school'],
  'colorfull_icons/employees': ['blue', 'badge-account'],
  'colorfull_icons/userlog': ['blue', 'clipboard-text-clock'],
  IDGenerate: ['blue', 'card-account-details'],
  // Attendance and leave
  'colorfull_icons/attendance': ['green', 'clipboard-check'],
  'employee-attendance': ['teal', 'briefcase-check'],
  'student-attendance-report': ['green', 'chart-box'],
  'colorfull_icons/leave': ['teal', 'briefcase-clock'],
  // Work that is handed out
  'colorfull_icons/assignment': ['orange', 'file-document-edit'],
  'colorfull_icons/homework': ['violet', 'home-edit'],
  'colorfull_icons/classworks': ['sky', 'notebook-edit'],
  'colorfull_icons/task': ['amber', 'clipboard-list'],
  // What is taught from
  'colorfull_icons/notes': ['pink', 'bookmark-box-multiple'],
  'colorfull_icons/syllabus': ['teal', 'book-open-page-variant'],
  'colorfull_icons/lesson': ['violet', 'lightbulb-on'],
  'colorfull_icons/library': ['orange', 'book-multiple'],
  'colorfull_icons/academic': ['violet', 'school'],
  // Dates
  'colorfull_icons/timetable': ['sky', 'calendar-clock'],
  'colorfull_icons/calender': ['red', 'calendar-month'],
  calendar: ['red', 'calendar-month'],
  'colorfull_icons/events': ['pink', 'calendar-star'],
  'colorfull_icons/meeting': ['teal', 'handshake'],
  // Examinations
  'colorfull_icons/exam': ['red', 'file-clock'],
  'exam-timetable': ['red', 'calendar-edit'],
  'colorfull_icons/manExam': ['pink', 'clipboard-edit'],
  'colorfull_icons/result': ['green', 'file-chart-check'],
  'colorfull_icons/certificate': ['amber', 'trophy'],
  'colorfull_icons/student_remark': ['orange', 'comment-quote'],
  // News and messages
  'colorfull_icons/circular': ['red', 'bullhorn'],
  'colorfull_icons/messaging': ['green', 'forum'],
  'colorfull_icons/news': ['sky', 'newspaper-variant'],
  'colorfull_icons/image_gallery': ['pink', 'image-multiple'],
  // Money
  'colorfull_icons/fees': ['green', 'wallet'],
  'colorfull_icons/payslip': ['amber', 'invoice-text'],
  'colorfull_icons/payroll': ['green', 'hand-coin'],
  // The place
  'colorfull_icons/institutes': ['sky', 'bank'],
  'colorfull_icons/transpotation': ['amber', 'bus', 'M6 5h12v12H6Z'],
  'colorfull_icons/vehicle_tracking': ['red', 'map-marker-radius'],
  'colorfull_icons/web': ['blue', 'web', 'M12 3a9 9 0 1 0 .1 0Z'],
  'colorfull_icons/facebook': ['blue', 'thumb-up'],
  'adress-icon': ['red', 'map-marker'],
  'front-desk-management': ['violet', 'room-service'],
  'security-gate-management': ['blue', 'shield-account'],
  'qr-codes': ['violet', 'qrcode-scan', 'M5 5h14v14H5Z'],
  canteen: ['orange', 'food'],
  hostel: ['violet', 'bunk-bed'],
  inventory: ['amber', 'archive'],
  // No screen shows these at present
  'parents-icon': ['blue', 'account-multiple'],
  'email-icon': ['orange', 'email'],
  'call-icon': ['green', 'phone'],
};

/** Plain pictograms: width in pixels, colour, name. The white ones stand on the theme colour, the navy one on yellow. */
const PICTOGRAMS = {
  user: [75, 'white', 'account-outline'],
  lock: [75, 'white', 'lock-outline'],
  qr: [75, 'white', 'qrcode'],
  'pdf-white': [75, 'white', 'file-pdf-box'],
  Siblings: [75, 'white', 'account-switch-outline'],
  'menu-dashboard-icon': [75, 'white', 'view-dashboard-outline'],
  'menu-history-icon': [75, 'white', 'history'],
  'menu-help-icon': [75, 'white', 'help-circle-outline'],
  'menu-terms-icon': [75, 'white', 'file-document-outline'],
  'menu-feed-back-icon': [75, 'white', 'comment-edit-outline'],
  'menu-seating-icon': [75, 'white', 'cog-outline'],
  'menu-more-icon': [75, 'white', 'view-grid-plus-outline'],
  news: [75, NAVY, 'newspaper-variant-outline'],
  // No screen shows this one at present
  error: [240, GREY, 'alert-circle-outline'],
};

/**
 * An ES module has no `require` of its own. This one finds the icon package by Node's lookup and
 * parses the glyph map, which is JSON, in the same call.
 */
const require = createRequire(import.meta.url);
const FONTS = '@expo/vector-icons/build/vendor/react-native-vector-icons';
const codes = require(`${FONTS}/glyphmaps/MaterialCommunityIcons.json`);
/**
 * The font goes into the page as text inside a data URL, so the browser needs neither a server nor
 * a file address for it.
 */
const font = readFileSync(require.resolve(`${FONTS}/Fonts/MaterialCommunityIcons.ttf`)).toString('base64');

/**
 * Writes a pictogram as one character of the icon font. SVG places text by its baseline, not by
 * its top, hence the 0.875: at size 96 and offset 20 the baseline lies at 20 + 84 = 104.
 */
const glyph = (name, size, colour, offset = 0) => {
  // PICTURES calls this for all its rows before the browser starts, so one misspelt name stops the
  // script before any file is written, even when another picture was asked for.
  if (!codes[name]) throw new Error(`No pictogram "${name}"`);
  return `<text x="${offset}" y="${offset + size * 0.875}" font-size="${size}" fill="${colour}">&#${codes[name]};</text>`;
};

/**
 * Stacks three layers on a square of 135: a pale rounded ground, a light filled shape and a dark
 * outline, all in one hue. Pictograms are 96 wide and start at 20, which leaves a margin of about
 * 20 all round.
 */
const tile = ([hue, name, behind]) => {
  const shade = (lightness, chroma) => `oklch(${lightness} ${chroma} ${HUES[hue]})`;
  const light = shade(0.8, 0.12);
  // The dark layer takes the `-outline` twin where the font has one: `account-circle` gives its
  // filled form in light and `account-circle-outline` over it. Without a twin the same glyph would
  // cover its own light copy, so such a row can bring a path as `behind`. That path is drawn on a
  // grid of 24, which scale 4 brings to the glyph's 96: for `bus`, x from 6 to 18 becomes 44 to
  // 92.
  return `<rect width="135" height="135" rx="39" fill="${shade(0.94, 0.035)}"/>
    ${behind ? `<path d="${behind}" fill="${light}" transform="translate(20 20) scale(4)"/>` : glyph(name, 96, light, 20)}
    ${glyph(codes[`${name}-outline`] ? `${name}-outline` : name, 96, shade(0.48, 0.16), 20)}`;
};

// The crest, 512 square: the sun rises over an open book, whose pages make the V of the school's name.
const SHIELD = 'M256 14C204 50 128 62 52 62v190c0 124 86 202 204 246c118-44 204-122 204-246V62c-76 0-152-12-204-48Z';
const BOOK = 'M256 286 132 214v118l124 78 124-78V214Z';
/**
 * Names no colour, because its users differ: the crest's group paints it yellow, while the
 * silhouette's mask needs it black. The rays are bare lines and show only where the surrounding
 * group sets a stroke.
 */
const SUN = `<circle cx="256" cy="200" r="50"/>
  <path d="M256 128V100M205 149l-20-20M307 149l20-20M184 200h-28M328 200h28" stroke-width="16" stroke-linecap="round"/>`;
/**
 * Three shields lie on each other, and the rims of the larger ones make the border. Each shift
 * keeps the smaller shield centred on 256: 256 × (1 − .95) = 12.8 and 256 × (1 − .86) = 35.84, so
 * scale and shift must change together. The parameters place the whole crest: at 1.8 it is 921.6
 * wide, and an offset of 51 centres it in 1024.
 */
const crest = (scale = 1, offset = 0) => `<g transform="translate(${offset} ${offset}) scale(${scale})">
  <path d="${SHIELD}" fill="${NAVY}"/>
  <path d="${SHIELD}" fill="${YELLOW}" transform="translate(12.8 12.8) scale(.95)"/>
  <path d="${SHIELD}" fill="#0A4A78" transform="translate(35.84 35.84) scale(.86)"/>
  <g fill="${YELLOW}" stroke="${YELLOW}">${SUN}</g>
  <path d="${BOOK}" fill="white" stroke="#0A4A78" stroke-width="14" stroke-linejoin="round"/>
  <path d="M256 290v116" stroke="#0A4A78" stroke-width="8"/>
  <path d="M156 256l76 45M156 288l76 45M356 256l-76 45M356 288l-76 45" stroke="#9DB8CC" stroke-width="8"/>
</g>`;

/**
 * One white shape with holes. In the mask white keeps and black cuts: the sun and the book, black
 * because SVG fills with black by default, become transparent. The scale brings 512 down to 96,
 * the width given in PICTURES.
 */
const SILHOUETTE = `
  <mask id="cut"><path d="${SHIELD}" fill="white"/><g stroke="black">${SUN}</g><path d="${BOOK}"/></mask>
  <g transform="scale(.1875)"><rect width="512" height="512" fill="white" mask="url(#cut)"/></g>`;

/**
 * A sheet with its top right corner folded, on a square of 300. The first path leaves the corner
 * out, and the second lays the fold over the slanted edge, so the two must keep the points 180,16
 * and 252,88 in common.
 */
const paper = (colour, corner) => `
  <path d="M64 16h116l72 72v180q0 16-16 16H64q-16 0-16-16V32q0-16 16-16Z" fill="${colour}"/>
  <path d="M180 16l72 72h-56q-16 0-16-16Z" fill="${corner}"/>`;

/**
 * The red label starts at 22, left of the sheet's edge at 48, and so juts out. Its letters are
 * strokes rather than text, since the page's font holds pictograms.
 */
const PDF = `${paper('#ECEFF3', '#C3CCD6')}
  <rect x="22" y="136" width="196" height="96" rx="14" fill="${RED}"/>
  <path d="M54 210v-52h14a15 15 0 0 1 0 30H54M102 158v52h10a26 26 0 0 0 0-52ZM164 210v-52h30M164 184h24"
    fill="none" stroke="white" stroke-width="10"/>`;

/**
 * Half of the white rim lies outside the radius: 34 + 2.5 = 36.5, just within the 37.5 that a
 * picture of 75 allows.
 */
const CLOSE = `
  <circle cx="37.5" cy="37.5" r="34" fill="${RED}" stroke="white" stroke-width="5"/>
  <path d="M26 26l23 23M49 26L26 49" stroke="white" stroke-width="7" stroke-linecap="round"/>`;

const NOTE_SHEET = `
  <rect x="3" y="3" width="954" height="354" rx="24" fill="#FEFEFE" stroke="#DDE2E8" stroke-width="3"/>`;

const NOBODY = `
  <rect width="300" height="300" fill="#D8E0E8"/>
  <g fill="#8A9BAB"><circle cx="150" cy="118" r="54"/><path d="M40 300c0-72 48-108 110-108s110 36 110 108Z"/></g>`;

/**
 * Paints from back to front, so the order matters: long hair lies behind the shoulders, the fringe
 * over the face. The neck is the skin colour, darkened to set it off from the chin. The eyes are
 * lines of no length, which the round caps turn into dots 10 across.
 */
const portrait = ({ ground, clothes, skin, hair, fringe, longHair = '' }) => `
  <rect width="300" height="300" fill="${ground}"/>
  <path d="${longHair}" fill="${hair}"/>
  <path d="M30 300c0-62 50-88 120-88s120 26 120 88Z" fill="${clothes}"/>
  <path d="M122 170h56v46q-28 30-56 0Z" fill="${skin}" style="filter:brightness(.88)"/>
  <ellipse cx="150" cy="130" rx="54" ry="62" fill="${skin}"/>
  <path d="M130 132h0M170 132h0" stroke="#3B2A20" stroke-width="10" stroke-linecap="round"/>
  <path d="M134 162q16 12 32 0" fill="none" stroke="#8C4A3A" stroke-width="5" stroke-linecap="round"/>
  <path d="${fringe}" fill="${hair}"/>`;

const FATHER = portrait({
  ground: '#D6E6F3',
  clothes: NAVY,
  skin: '#E0A980',
  hair: '#2B211C',
  fringe: 'M92 128c-8-60 22-78 60-78s66 22 56 78l-10-24q-50 8-76-14-22 12-30 38Z',
});

const MOTHER = portrait({
  ground: '#F8E3E4',
  clothes: '#A83B5E',
  skin: '#E9B891',
  hair: '#4A2C20',
  fringe: 'M94 132c-2-52 20-72 56-72s58 20 56 72q-44-8-62-42-14 32-50 42Z',
  longHair: 'M76 230c-6-60 0-110 4-130 10-36 40-52 70-52s60 16 70 52c4 20 10 70 4 130Z',
});

// The school on its moor before sunrise; it bears white text and any crop.
const RAYS = [-75, -50, -25, 0, 25, 50, 75].map((turn) => `<path d="M0 0-110-1500h220Z" transform="rotate(${turn})"/>`);
/**
 * Left edges of the windows, measured from the middle of the tower. Each is 16 wide, so -132 and
 * 116 mirror each other, and all stay in the wings, which run from 50 to 148 on either side.
 */
const WINDOWS = [-132, -100, -68, 52, 84, 116].map((x) => `<path d="M${x}-74h16v24h-16Z"/>`);
/**
 * Drawn from far to near: sky, faint rays, a distant ridge, the school, then two darker ridges.
 * The ridge right after the school has the building's own colour and covers its foot, so the walls
 * seem to grow out of the ground; drawn earlier, it would leave the straight lower edge in view.
 */
const BACKGROUND = `
  <linearGradient id="sky" x2="0" y2="1">
    <stop stop-color="#00203A"/><stop offset="1" stop-color="#00406B"/>
  </linearGradient>
  <rect width="900" height="1600" fill="url(#sky)"/>
  <g transform="translate(450 1400)" fill="white" fill-opacity=".022">${RAYS.join('')}<circle r="330"/></g>
  <path d="M0 1340q220-90 470-30t430-40v400H0Z" fill="#00365A"/>
  <g transform="translate(620 1412) scale(.8)">
    <path d="M-148 40V-92h98l32-26v-82l18-30 18 30v82l32 26h98V40ZM-226 40l32-132 32 132ZM160 40l28-120 28 120Z"
      fill="#00253F"/>
    <g fill="${YELLOW}" fill-opacity=".55">${WINDOWS.join('')}<circle cy="-164" r="8"/></g>
  </g>
  <path d="M0 1420q260-70 520-24t380-36v250H0Z" fill="#00253F"/>
  <path d="M0 1500q300-60 560-10t340-30v140H0Z" fill="#001C31"/>`;

/**
 * Keeps the names and replaces the rows, which turns both tables into the form PICTURES needs:
 * `user: [75, 'white', 'account-outline']` becomes its drawing followed by 75.
 */
const mapValues = (table, change) =>
  Object.fromEntries(Object.entries(table).map(([name, row]) => [name, change(row)]));

/** Every picture: drawing, width and, unless it is square, height. */
const PICTURES = {
  ...mapValues(TILES, (row) => [tile(row), 135]),
  ...mapValues(PICTOGRAMS, ([size, colour, name]) => [glyph(name, size, colour), size]),
  logo: [crest(), 512],
  icon: [`<rect width="1024" height="1024" fill="${NAVY}"/>${crest(1.8, 51)}`, 1024],
  // Android and the splash screen cut a circle out of theirs.
  'adaptive-icon': [crest(1.15, 218), 1024],
  'splash-icon': [crest(0.76, 61), 512],
  ic_veltmoor: [SILHOUETTE, 96],
  'login-main-bg': [BACKGROUND, 900, 1600],
  'note-sheet': [NOTE_SHEET, 960, 360],
  pdf: [PDF, 300],
  attachment: [paper('#2A6A9E', '#8FBBDD'), 300],
  closebtn: [CLOSE, 75],
  noimage: [NOBODY, 300],
  'father-photo': [FATHER, 300],
  'mother-photo': [MOTHER, 300],
};

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
/**
 * As wide as the widest picture, 1024, and as high as the highest, 1600. A larger picture needs a
 * larger viewport, because the screenshots below show only what lies inside it.
 */
const page = await browser.newPage({ viewport: { width: 1024, height: 1600 } });
// The parser puts this style into the head, so it outlasts the pictures that replace the body one
// after another. Without the zero margin each drawing would start a few pixels away from the
// corner where the clip begins.
await page.setContent(`<style>
  @font-face { font-family: glyphs; src: url(data:font/ttf;base64,${font}) }
  body { margin: 0; font-family: glyphs }
</style>`);
// Nothing on the page uses the font yet, and a browser loads a font only when text asks for it.
// Waiting here has the glyphs ready for the first picture; the size in the request doesn't matter.
await page.evaluate(() => document.fonts.load('1px glyphs'));
for (const [name, [drawing, width, height = width]] of Object.entries(PICTURES)) {
  // With `photo` as argument only `father-photo` and `mother-photo` are drawn. Without one every
  // name passes, as every string contains the empty one.
  if (!name.includes(process.argv[2] ?? '')) continue;
  // Resolved from the script's own place, so the folder it is started from makes no difference. A
  // name with a slash leads into a subfolder, which is created on the next line.
  const path = fileURLToPath(new URL(`../assets/${name}.png`, import.meta.url));
  mkdirSync(dirname(path), { recursive: true });
  // The function runs inside the browser, where the script's variables don't exist, so the drawing
  // has to travel as an argument.
  await page.evaluate((svg) => {
    document.body.innerHTML = svg;
  }, `<svg width="${width}" height="${height}">${drawing}</svg>`);
  // The clip cuts the picture out of the larger viewport. `omitBackground` leaves unpainted places
  // transparent; otherwise they would come out white.
  await page.screenshot({ path, omitBackground: true, clip: { x: 0, y: 0, width, height } });
}
await browser.close();
