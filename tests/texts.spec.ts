/*
 * Checks which table a text is taken from and where its letters end up on the screen. The first
 * two tests call makeTexts with small loaders and need no page. The others set the browser's
 * locale with test.use, sign in through the client and measure text in pixels, because a wrong
 * writing direction moves the letters but leaves the string as it is.
 */
import type { Locator } from '@playwright/test';
import { postSamples } from '../school/samples';
import { codesFor, makeTexts } from '../src/i18n/lookup';
import { ar } from '../src/i18n/tables/ar';
import { be } from '../src/i18n/tables/be';
import { hi } from '../src/i18n/tables/hi';
import { expect, test } from './client';

test('texts come from the closest language that has them, then in English, and a missing one shows its key', async () => {
  const { t, setLanguage } = makeTexts<'yes' | 'no' | 'gone'>(
    { yes: 'Yes', no: 'No' } as Record<'yes' | 'no' | 'gone', string>,
    {
      en: async () => ({}),
      hi: async () => ({ yes: 'हाँ' }),
      iw: async () => ({ yes: 'כן' }),
      ur: async () => ({ yes: 'OK ہاں' }),
      zhTW: async () => ({ yes: '是' }),
    },
  );
  const cases = [
    ['en-GB', 'Yes'],
    ['hi', 'हाँ'],
    ['hi-IN', 'हाँ'],
    ['he-IL', 'כן'],
    ['ur', '\u200FOK ہاں'], // from the right in spite of its first letters
    ['zh-Hant-TW', '是'],
    ['xyz', 'Yes'],
  ];
  // The cases share one t, so each change must also drop the table before it: xyz comes after
  // zh-Hant-TW and has to show Yes again. No loader has a text for no, which therefore stays
  // English throughout, and gone has none at all in spite of the cast.
  for (const [language, yes] of cases) {
    await setLanguage(language!);
    expect([t('yes'), t('no'), t('gone')]).toEqual([yes, 'No', '[gone]']);
  }
  expect(codesFor('nb-NO')).toContain('no');
});

test('of several changes of language the last one holds, and one that fails changes nothing', async () => {
  // Replaced by the resolve function once the loader for hi runs. Were it called earlier, this
  // placeholder would swallow the table and the wait for slow would never end.
  let arrive = (_: { yes: string }) => {};
  const { t, setLanguage } = makeTexts<'yes'>(
    { yes: 'Yes' },
    {
      hi: () => new Promise((resolve) => (arrive = resolve)),
      iw: async () => ({ yes: 'כן' }),
      ko: () => Promise.reject(new Error('offline')),
    },
  );
  const slow = setLanguage('hi');
  expect(await setLanguage('iw')).toBe(true);
  arrive({ yes: 'हाँ' });
  // Gives the late table its chance to overwrite the newer one; without this wait the next check
  // could pass too early.
  await slow;
  expect(t('yes')).toBe('כן');
  expect(await setLanguage('ko')).toBe(false);
  expect(t('yes')).toBe('כן');
});

test.describe('in a language that is written from right to left', () => {
  test.use({ locale: 'ar' });

  test('texts keep their side, and values their full stop', async ({ client, page, school }) => {
    postSamples(school.world, school.url);
    for (const item of school.world.items.Homework!) item.title += '.';
    const value = 'Reading diary.';
    await client.signIn('student');
    await page.getByText('الواجب المنزلي', { exact: true }).click();
    await page.getByText(value).click();
    /** Where a text, or what follows its first letters, begins. */
    const left = (text: string, from = 0) =>
      page
        .getByText(text, { exact: true })
        .last()
        .evaluate((element, start) => {
          const range = document.createRange();
          range.selectNodeContents(element);
          range.setStart(element.firstChild!, start);
          return range.getBoundingClientRect().left;
        }, from);
    await expect(page.getByText('الوصف')).toBeVisible();
    expect(await left('العنوان')).toBeLessThan(20);
    expect(await left(value)).toBeGreaterThan(await left('العنوان'));
    // The full stop has index 13 of 14 characters. It has no direction of its own, so in a
    // paragraph from right to left it would jump to the left of Reading.
    expect(await left(value, value.length - 1)).toBeGreaterThan(await left(value));
  });

  test('two dates follow each other from the left, and a sentence under an English one ends at its own end', async ({
    client,
    page,
    school,
  }) => {
    await client.signIn('admin');
    await client.press(ar.LeaveHeader!);
    /** Where each match in a text begins. */
    const places = (text: Locator, pattern: RegExp) =>
      text.evaluate((element, wanted) => {
        const range = document.createRange();
        // Just the first character of a match is measured. The pattern needs the g flag, or
        // matchAll throws.
        return [...element.textContent!.matchAll(wanted)].map(({ index }) => {
          range.setStart(element.firstChild!, index);
          range.setEnd(element.firstChild!, index + 1);
          return range.getBoundingClientRect().left;
        });
      }, pattern);
    const days = await places(page.getByText('  TO  ').first(), /\p{L}+|\d+/gu);
    const [day, month, to, lastDay] = days;
    // The text runs day, month, TO, day. Within the Arabic date the month lies left of its day,
    // yet the first date as a whole stays left of the second.
    expect([month! < day!, day! < to!, to! < lastDay!]).toEqual([true, true, true]);

    school.next('api/studentleaveapplication/approve_mobile', { reply: [] });
    await client.press('Actions');
    await client.press('Approve');
    // An Arabic sentence ends on the left, so its full stop must lie left of its first word,
    // although an English sentence stands above it.
    const [first, stop] = await places(client.alert('').getByText('Error Occured'), /الرجاء|\.$/g);
    expect(stop).toBeLessThan(first!);
  });
});

for (const [locale, texts] of Object.entries({ ar, be }))
  test.describe(`a student's month in a browser that speaks "${locale}"`, () => {
    test.use({ locale });

    test('has its labels beside their numbers, and its dates in that language', async ({ client, page }) => {
      await client.signIn('student');
      await client.press(texts.AttendenceHeader!);
      const label = page.getByText(texts.ABSENT_TEXT!, { exact: true });
      const [number, words] = await label.evaluate((element) => {
        const range = document.createRange();
        range.selectNodeContents(element);
        const badge = element.parentElement!.previousElementSibling!;
        return [badge.getBoundingClientRect().right, range.getBoundingClientRect().left];
      });
      expect(words! - number!).toBeLessThan(15);
      // Neither Arabic nor Belarusian is written with a to z, so one such letter betrays an
      // English name. Below, 25 is framed by non-digits so that a year such as 2025 does not
      // match.
      await expect(page.getByRole('heading', { name: /\d{4}/ })).not.toContainText(/[a-z]/i);
      await expect(page.getByRole('img', { name: /(^|\D)25(\D|$)/ })).toHaveAccessibleName(/^[^a-z]+$/i);
      await expect(page.getByText('Sun', { exact: true })).toHaveCount(0);
    });
  });

test.describe('in a language whose letters carry marks', () => {
  test.use({ locale: 'hi' });

  test('a text that is cut off after some lines has room for them', async ({ client, page }) => {
    await client.signIn('teacher');
    const title = page.getByText(hi.HomeworkHeader!, { exact: true });
    // The height of the box in font sizes: at 20 pixels it must be higher than 30, or the marks
    // above and below the letters are cut off with the overflow.
    const lines = await title.evaluate(
      (element) => element.clientHeight / parseFloat(getComputedStyle(element).fontSize),
    );
    expect(lines).toBeGreaterThan(1.5);
  });
});
