/*
 * Checks the tables of texts first by themselves, then in a running client. Each file in the
 * folder of tables gets a test that compares its keys with the English ones and holds its texts
 * against common rules and those of the language. The browser tests then hold back or break off
 * the loading of a language, to see that the client keeps its language, its screen and its
 * signed-out state meanwhile.
 */
import { readdirSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { TextKey, Texts } from '../src/i18n';
import { en } from '../src/i18n/tables/en';
import { iw } from '../src/i18n/tables/iw';
import { kn } from '../src/i18n/tables/kn';
import { written } from '../src/i18n/written';
import { expect, test } from './client';
import { coveredBy, differences, type LanguageRules, uploads } from './languages/rules';

/** By these titles a screen tells what kind of item it shows. */
const kinds: TextKey[] = [
  'AssignmentHeader',
  'HomeworkHeader',
  'ClasswokrHeader',
  'StudyMaterialHeader',
  'SyllabusHeader',
  'LessonHeader',
  'CircularHeader',
  'TaskHeader',
  'Class_AND_HOMEWORK_TEXT',
];

/**
 * The texts that end in three dots, in every language; Japanese has one more.
 */
const waiting: TextKey[] = ['YOUR_COULD_REPLAY_TEXT', 'LOADING_MORE_TEXT', ...uploads];

/** The mark that ends a question, where it isn't "?". */
const questionMarks: Record<string, string> = { ar: '\u061F', fa: '\u061F', ur: '\u061F', el: ';', ja: '？' };

/** What holds for the texts of every language: a language's own rules come on top. */
const rulesOfAll = (code: string): LanguageRules['patterns'] => [
  [/\.\.\.$/, code === 'ja' ? [...waiting, 'IMAGE_SAVING'] : waiting],
  [new RegExp(`[${questionMarks[code] ?? '?'}]$`), ['WANT_TO_DOWNLOAD_TEXT']],
  [/[?;\u037E\u061F？]/, ['WANT_TO_DOWNLOAD_TEXT']],
  [/[%\u066A％]/, code === 'ar' ? [] : ['ANNUAL_CURRENT_DAY']],
  [/\p{Nd}/u, code === 'ja' ? ['ONLY_ONE_SELECT'] : []],
];

// The tests are made while this module loads, so a new table is tested without being named here.
// Its file name must also be the name of its export.
for (const code of readdirSync('src/i18n/tables').map((file) => file.replace('.ts', '')))
  test(`${code}: a text for every key, fit to be shown`, () => {
    const texts: Texts = require(`../src/i18n/tables/${code}`)[code];
    // Looks both ways: keys that the language lacks, and keys that English doesn't know.
    expect(differences(texts, en), `src/i18n/tables/${code}.ts`).toEqual({ missing: [], unknown: [] });
    const keys = Object.keys(en) as TextKey[];
    // Gives the keys whose texts fit a pattern. A pattern must not have the flag "g", or test()
    // would start the next text where it stopped in the last.
    const matching = (pattern: RegExp, among = keys) => among.filter((key) => pattern.test(texts[key]!));
    // Empty texts and texts that begin with a space are allowed for two keys, in English and
    // Japanese only.
    expect(matching(/^\s|^$/)).toEqual(['en', 'ja'].includes(code) ? ['NO_SECTION_SELECT', 'NO_SUBJECT_SELECT'] : []);
    expect(matching(/\s$|\s\s|[{}$…\n]/)).toEqual([]);
    // A Latin letter in a Greek or Cyrillic word looks right, and is read aloud wrong.
    expect(matching(/[A-Za-z][\u0370-\u04FF]|[\u0370-\u04FF][A-Za-z]/)).toEqual([]);
    // Two equal titles would shrink the set, and screens could no longer be told apart.
    expect(new Set(kinds.map((key) => texts[key])).size).toBe(kinds.length);
    // English is the measure for the others and has no file of rules.
    if (code === 'en') return;

    expect(written).toHaveProperty(code);
    const { rules }: { rules: LanguageRules } = require(`./languages/${code}`);
    // A rule holds in both directions: every key listed must match, and no other covered key may.
    // An empty list thus forbids the pattern. In Greek the mark is ";", so the one text that may
    // end with it is the question about downloading. Soft checks let all broken rules show in one
    // run.
    for (const [pattern, which] of [...rulesOfAll(code), ...rules.patterns])
      expect.soft(matching(pattern, coveredBy(rules)).sort(), `${pattern}`).toEqual([...which].sort());
    expect(texts).toMatchObject(rules.quoted);
  });

/** Holds back the texts of a language; gives what lets them come. */
async function holdTexts(page: Page, code: string) {
  // The promise runs its function at once, so this is already replaced when it is returned.
  let goOn = () => {};
  const held = new Promise<void>((done) => {
    goOn = done;
  });
  // Each matching request waits here. Once released, the promise stays fulfilled, and later
  // requests pass without waiting.
  await page.route(`**/${code}-*.js`, async (route) => {
    await held;
    await route.continue();
  });
  return goOn;
}

test.describe('in a browser that speaks Hebrew', () => {
  test.use({ locale: 'he-IL' });

  test('the client does too, until the settings name another language', async ({ client, page, school }) => {
    await client.signIn('student');
    await expect(page.getByRole('button', { name: iw.HomeworkHeader })).toBeVisible();
    // The table is called "iw", but the page must bear the code "he".
    await expect(page.locator('html')).toHaveAttribute('lang', 'he');
    // Texts run from the right; the layout stays.
    await expect(page.locator('html')).not.toHaveAttribute('dir');
    expect((await page.getByLabel('Menu').boundingBox())!.x).toBeLessThan(60);

    await client.press('Menu');
    await client.press(iw.settingsDrawer!);
    await client.press(iw.SELECT_LANGUAGE!);
    // Without its texts there is no other language, whether they fail or never come.
    await page.route('**/kn-*.js', (route) => route.abort(), { times: 1 });
    // The failure is meant for one request only, so Kannada can still be loaded further down.
    await client.choose({ [iw.SELECT_LANGUAGE!]: 'Kannada' });
    await expect(client.alert(iw.NETWORKSLOW_TEXT!)).toBeVisible();
    await client.press(iw.OK_TEXT!);
    // Nobody releases these texts: they stand for an answer that never comes, and after 15 seconds
    // the client has to give up.
    await holdTexts(page, 'ta');
    await client.choose({ [iw.SELECT_LANGUAGE!]: 'Tamil' });
    await expect(page.getByRole('progressbar')).toBeVisible();
    await page.clock.fastForward(15_000);
    await expect(client.alert(iw.NETWORKSLOW_TEXT!)).toBeVisible();
    await client.press(iw.OK_TEXT!);
    await expect(page.locator('html')).toHaveAttribute('lang', 'he');
    // A language that failed to load is not stored, and the settings stay open.
    expect([(await client.scene()).name, await client.kept('language')]).toEqual(['settings', null]);

    // Until the texts are there nobody opens what the new language would close.
    const goOn = await holdTexts(page, 'kn');
    await client.choose({ [iw.SELECT_LANGUAGE!]: 'Kannada' });
    await client.press('Back');
    // Gives a wrong change of screen the time to happen before the scene is looked at.
    await page.waitForTimeout(500);
    expect((await client.scene()).name).toBe('settings');
    goOn();
    await expect(page.getByRole('button', { name: kn.HomeworkHeader })).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('lang', 'kn');
    // Asked repeatedly, as storing may finish later than drawing.
    await expect.poll(() => client.kept('language')).toBe('kn');
    expect(school.asked('api/languages/getLanguagesName')[0]!.fields).toEqual(['en', 'hi', 'ar']);
  });
});

test('who signs out while a language loads stays signed out', async ({ client, page, school }) => {
  const expired = { reply: { success: 0, type: 'session_expire' }, always: true };
  // Held back from before signing in, so that the session expires exactly when the language is
  // already loading.
  const answer = school.hold('api/schooladmindashboard/getSemesterDetailWithinInstitute', expired);
  await client.signIn('student');
  await client.press('Menu');
  await client.press('Settings');
  await client.press('Select Language');
  const goOn = await holdTexts(page, 'kn');
  await client.choose({ 'Select Language': 'Kannada' });
  answer();
  await client.press('Logout');
  await expect(page.getByPlaceholder('PASSWORD')).toBeVisible();
  goOn();
  // The language still arrives, but it must not bring back the screens of the person who left.
  await expect(page.locator('html')).toHaveAttribute('lang', 'kn');
  await page.waitForTimeout(300);
  expect((await client.scene()).name).toBe('login');
});
