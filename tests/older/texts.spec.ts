import { olderEn } from '../../src/i18n/older/en';
import { olderTexts } from '../../src/i18n/older/written';
import { expect, test } from '../client';

test('a language is complete, but for what it leaves in English', () => {
  const left: Record<string, number> = { hi: 11, gu: 10, ko: 9, kn: 3, bn: 0, vi: 0, ml: 0, mr: 8, ta: 0, da: 9 };
  const tables = Object.fromEntries(
    Object.keys(left).map((code) => {
      const [shared, own] = ['tables', 'older'].map((folder) => require(`../../src/i18n/${folder}/${code}`)[code]);
      return [code, olderTexts(code, shared, own)];
    }),
  );
  const keys = Object.keys(olderEn) as (keyof typeof olderEn)[];
  const missing = Object.keys(left).map((code) => [code, keys.filter((key) => !tables[code]![key]).length]);
  expect(Object.fromEntries(missing)).toEqual(left);
  expect([tables.da!.CURRENCY_LOGO, tables.ko!.CURRENCY_LOGO]).toEqual(['Kr.', 'र']);
});
