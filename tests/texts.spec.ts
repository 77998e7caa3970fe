import { postSamples } from '../school/samples';
import { codesFor, makeTexts } from '../src/i18n/lookup';
import { expect, test } from './client';

test('texts come from the closest language that has them, then in English, and a missing one shows its key', async () => {
  const { t, setLanguage } = makeTexts<'yes' | 'no' | 'gone'>(
    { yes: 'Yes', no: 'No' } as Record<'yes' | 'no' | 'gone', string>,
    {
      en: async () => ({}),
      hi: async () => ({ yes: 'हाँ' }),
      iw: async () => ({ yes: 'כן' }),
      zhTW: async () => ({ yes: '是' }),
      ko: () => Promise.reject(new Error('offline')),
    },
  );
  const cases = [
    ['en-GB', 'Yes'],
    ['hi', 'हाँ'],
    ['hi-IN', 'हाँ'],
    ['he-IL', 'כן'],
    ['zh-Hant-TW', '是'],
    ['xyz', 'Yes'],
    ['ko', 'Yes'],
  ];
  for (const [language, yes] of cases) {
    await setLanguage(language!);
    expect([t('yes'), t('no'), t('gone')]).toEqual([yes, 'No', '[gone]']);
  }
  expect(codesFor('nb-NO')).toContain('no');
});

test('a language that loads slowly does not replace the one chosen after it', async () => {
  let arrive = (_: { yes: string }) => {};
  const { t, setLanguage } = makeTexts<'yes'>(
    { yes: 'Yes' },
    { hi: () => new Promise((resolve) => (arrive = resolve)), iw: async () => ({ yes: 'כן' }) },
  );
  const slow = setLanguage('hi');
  expect(await setLanguage('iw')).toBe('iw');
  arrive({ yes: 'हाँ' });
  expect(await slow).toBe('iw');
  expect(t('yes')).toBe('כן');
});

test.describe('in a language that is written from right to left', () => {
  test.use({ locale: 'ar' });

  test('texts keep their side, and values their full stop', async ({ client, page, school }) => {
    postSamples(school.world, school.url);
    await client.signIn('student');
    await page.getByText('الواجب المنزلي', { exact: true }).click();
    await page.getByText('Reading diary').click();
    /** Where a text, or what follows its first letters, begins. */
    const left = (text: string, from = 0) =>
      page.getByText(text, { exact: true }).evaluate((element, start) => {
        const range = document.createRange();
        range.selectNodeContents(element);
        range.setStart(element.firstChild!, start);
        return range.getBoundingClientRect().left;
      }, from);
    const value = 'Half a page on the chapter that you liked best.';
    await expect(page.getByText(value)).toBeVisible();
    expect(await left('الوصف')).toBeLessThan(20);
    expect(await left(value)).toBeGreaterThan(await left('الوصف'));
    expect(await left(value, value.length - 1)).toBeGreaterThan(await left(value));
  });
});
