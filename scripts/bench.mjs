/**
 * Measures what people wait for, each figure against its budget: `npm run bench`.
 * A bare app of one screen, built in the same run, says what this machine makes of the platform alone.
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { bin, build, fail, findBrowsers, installPackages, root, run } from './tools.mjs';

const SPLASH = 3500; // the first picture stays this long by design
/**
 * An odd number gives the median a true middle: the third of five sorted values.
 */
const RUNS = 5;
/**
 * The bare app lies inside the project and has no packages of its own; watching the project's root
 * lets the bundler read the ones installed there.
 */
const BARE = {
  'package.json': '{ "name": "bare", "version": "1.0.0", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "bare", "slug": "bare", "web": { "bundler": "metro", "output": "single" } } }',
  'metro.config.js': `
    const config = require('expo/metro-config').getDefaultConfig(__dirname);
    module.exports = { ...config, watchFolders: [${JSON.stringify(root)}] };`,
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { Text } from 'react-native';
    registerRootComponent(() => <Text role="heading">Bare</Text>);`,
};

/**
 * Sorts a copy, so the measured order stays. A single slow run hardly moves the result, as it
 * would an average.
 */
const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
/**
 * A missed budget only changes the mark at the start of the line; the remaining measurements still
 * run.
 */
const row = (what, figure, held, budget) => console.log(`${held ? '✓' : '✗'} ${what}: ${figure} (budget: ${budget})`);

await installPackages();
const bare = join(root, 'dist/bare');
// Clears what an earlier run left, so that an old build can't be measured as the new one.
rmSync(bare, { recursive: true, force: true });
mkdirSync(bare, { recursive: true });
for (const [name, text] of Object.entries(BARE)) writeFileSync(join(bare, name), text);
console.log('Building the client and the bare app …');
const expo = ['export', '--platform', 'web', '--output-dir', 'web'];
/**
 * The builds run one after the other, since each await in the list finishes before the next
 * starts.
 */
const built = [
  await build('web'),
  await run(bin('expo'), expo, { cwd: bare, quiet: true, env: { CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' } }),
];
if (!built.every(({ passed }) => passed)) fail('The builds to compare could not be written.');

const require = createRequire(import.meta.url);
// Must be loaded before the TypeScript files below, as it lets require read them.
require('tsx/cjs');
const { chromium } = require('@playwright/test');
const { startSchool } = require('../school/server.ts');
const { loginReply } = require('../school/entrance.ts');
const { postSamples } = require('../school/samples.ts');
const school = await startSchool();
/**
 * The same server delivers the bare app, so the comparison is between the apps and not between
 * ways of serving them.
 */
const bareSchool = await startSchool({ site: join(bare, 'web') });
const browser = await chromium.launch({ executablePath: (await findBrowsers()).chromium, args: ['--no-sandbox'] });

/** Runs in the page: notes when something that fits the selector and the text is first drawn. */
const watch = ([selector, text]) => {
  const since = performance.now();
  window.drawn = new Promise((done) => {
    const look = () => {
      const found = [...document.querySelectorAll(selector)].some((one) => one.textContent.includes(text));
      // The match is found before its frame is painted, so the time is taken one frame later.
      if (found) requestAnimationFrame(() => done(performance.now() - since));
      else requestAnimationFrame(look);
    };
    look();
  });
};

/** Opens a page as a new visitor; gives the time to what fits the selector. */
async function visit(url, selector) {
  // A new context has an empty cache and storage, so each visit loads everything as a first one
  // does.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  // Has to be registered before the page is opened, so that the clock starts ahead of the page's
  // own scripts. The empty text fits any element that the selector finds.
  await page.addInitScript(watch, [selector, '']);
  await page.goto(url);
  const time = await page.evaluate(() => window.drawn);
  await context.close();
  return time;
}

/** The script that a page names itself, in gzipped kilobytes. What it fetches later comes after the first screen. */
async function scriptOf(url) {
  // Reads the script tags from the HTML alone and runs nothing, so scripts loaded on demand aren't
  // counted. Each file is compressed on its own and the sizes are added up before rounding.
  const page = await (await fetch(url)).text();
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(async ([, path]) => {
    const script = await fetch(new URL(path, url));
    return gzipSync(Buffer.from(await script.arrayBuffer())).length;
  });
  return Math.round((await Promise.all(scripts)).reduce((sum, size) => sum + size, 0) / 1024);
}

/**
 * Opens the dashboard without the sign-in form, by putting a login reply into the page's storage
 * before its scripts start. The caller closes the page's context.
 */
async function signedIn(username, prepare = async () => {}) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  // Comes before the page is opened, so that a slow line or a further init script already holds
  // for the first request.
  await prepare(page);
  const user = school.world.users.find((one) => one.username === username);
  const login = JSON.stringify(loginReply(user, school.world, school.url));
  await page.addInitScript((data) => localStorage.setItem('data', data), login);
  await page.goto(school.url);
  await page.getByLabel('Menu').waitFor();
  return page;
}

const visits = { client: [], bare: [] };
// The two apps take turns, so that a slow spell of the machine touches both and not just one.
for (let n = 0; n < RUNS; n++) {
  visits.bare.push(await visit(bareSchool.url, '[role=heading], h1'));
  visits.client.push(await visit(school.url, 'input'));
}
const size = await scriptOf(school.url);
row(
  'Script before the first screen',
  `${size} KB, bare app ${await scriptOf(bareSchool.url)} KB`,
  size <= 350,
  '350 KB',
);

/**
 * Takes off the fixed time of the first picture. A median of 4100 ms leaves 600 ms; against 250 ms
 * for the bare app that is 2.4 times, within the budget of 3.
 */
const form = median(visits.client) - SPLASH;
const text = median(visits.bare);
const times = form / text;
const figure = `${Math.round(form)} ms, bare app ${Math.round(text)} ms, ${times.toFixed(1)} ×`;
row('From page load to the sign-in form', figure, times <= 3, '3 ×');

/** A phone at the edge of its network: 1.6 Mbit/s, 150 ms to the server and back. */
const slowLine = async (page) =>
  (await page.context().newCDPSession(page)).send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: 200_000,
    uploadThroughput: 90_000,
  });

/** Runs in the page: when the first picture showed, and when the dashboard could be used. */
const watchStart = () => {
  // performance.now counts from the start of the page load, so both moments are on one clock and
  // can be subtracted.
  const shown = (selector) =>
    new Promise((done) => {
      const look = () => (document.querySelector(selector) ? done(performance.now()) : requestAnimationFrame(look));
      look();
    });
  window.start = Promise.all([shown('[aria-label=Logo]'), shown('[aria-label=Menu]')]);
};

const waits = [];
let scripts = 0;
for (let n = 0; n < RUNS; n++) {
  const page = await signedIn('teacher', async (page) => {
    await slowLine(page);
    await page.addInitScript(watchStart);
  });
  const [splash, dashboard] = await page.evaluate(() => window.start);
  // With the picture at 900 ms and the menu at 4700 ms, 300 ms remain after the 3500 ms that the
  // picture stays anyway.
  waits.push(dashboard - splash - SPLASH);
  // Adds up the JavaScript as it came over the line, still compressed. Each run replaces the
  // figure, so the last one is reported; the script of the first screen is taken off in the
  // output.
  scripts = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .reduce((sum, { name, encodedBodySize }) => sum + (name.endsWith('.js') ? encodedBodySize : 0), 0),
  );
  await page.context().close();
}
const wait = Math.round(median(waits));
row(
  'From the first picture to the dashboard, on a slow phone line',
  `${wait} ms longer than the picture stays, ${Math.round(scripts / 1024) - size} KB of script behind the sign-in`,
  wait <= 500,
  '500 ms',
);

const presses = [];
for (const tile of ['Profile', 'Attendance', 'Homework', 'Syllabus', 'Notes', 'Lesson', 'Circular']) {
  const page = await signedIn('teacher');
  const button = page.getByRole('button', { name: tile, exact: true });
  await button.scrollIntoViewIfNeeded();
  // Lets the page settle after scrolling, so that this work doesn't count towards the press.
  await page.waitForTimeout(300);
  // Both watchers are set before the click, or a quick scene could open unnoticed. The capturing
  // listener on the window notes the press before the click reaches the button.
  await button.evaluate((_, tile) => {
    window.pressed = new Promise((done) =>
      addEventListener('click', () => done(performance.now()), { capture: true, once: true }),
    );
    window.opened = new Promise((done) => {
      const look = () => {
        const titles = [...document.querySelectorAll('[role=heading], h1, h2')];
        // The whole text of a heading must equal the tile's name, so a longer title that merely
        // contains it doesn't end the wait.
        if (titles.some((one) => one.textContent === tile)) requestAnimationFrame(() => done(performance.now()));
        else requestAnimationFrame(look);
      };
      look();
    });
  }, tile);
  await button.click();
  // Both moments are taken inside the page, so the time this script needs to talk to the browser
  // isn't part of the figure.
  presses.push(await page.evaluate(async () => (await window.opened) - (await window.pressed)));
  await page.context().close();
}
const press = Math.round(median(presses));
row(
  'From a tile press to the scene',
  `${press} ms, slowest ${Math.round(Math.max(...presses))} ms`,
  press <= 150,
  '150 ms',
);

// Must run before elements is called, which copies a homework entry from these samples.
postSamples(school.world, school.url);

/** How many elements the page holds at the end of a list with so many rows. */
async function elements(rows) {
  const sample = school.world.items.Homework.find((one) => one.institute_id === 1);
  // Replaces the homework with numbered copies of one entry from institute 1, where the signed-in
  // student learns. The copies keep the institute, so the second call finds its sample among those
  // of the first.
  school.world.items.Homework = Array.from({ length: rows }, (_, at) => ({
    ...sample,
    id: at + 1,
    title: `Homework ${at + 1}`,
  }));
  const page = await signedIn('student');
  await page.getByRole('button', { name: 'Homework', exact: true }).click();
  await page.getByText('Homework 1', { exact: true }).first().waitFor();
  const last = page.getByText(`Homework ${rows}`, { exact: true });
  // Rows may be drawn only when scrolled near, so every scrollable box is pushed to its end again
  // and again until the last title exists. The margin of 50 pixels passes over boxes that barely
  // overflow.
  while (!(await last.count())) {
    await page.evaluate(() => {
      for (const one of document.querySelectorAll('div'))
        if (one.scrollHeight > one.clientHeight + 50 && getComputedStyle(one).overflowY === 'auto')
          one.scrollTop = one.scrollHeight;
    });
    await page.waitForTimeout(20);
  }
  // Gives the list time to drop rows that have left the view before the elements are counted.
  await page.waitForTimeout(500);
  const count = await page.evaluate(() => document.querySelectorAll('*').length);
  await page.context().close();
  return count;
}
const few = await elements(50);
const many = await elements(2000);
// A list that keeps only the rows near the view holds no more elements for 2,000 rows than for 50;
// one that keeps them all would fail here.
row('Elements at the end of a list of 2,000 rows', `${many}, of 50 rows ${few}`, many <= few, 'as for 50 rows');

await browser.close();
// Nothing here closes the two servers, so the process is ended outright.
process.exit();
