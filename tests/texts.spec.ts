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
