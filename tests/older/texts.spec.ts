/*
 * Holds the older texts of each listed language against the English keys, so that a missing or
 * unknown key fails, and counts the texts that come out empty.
 */
import { olderEn } from '../../src/i18n/older/en';
import { olderTexts } from '../../src/i18n/older/written';
import { expect, test } from '../client';
import { differences } from '../languages/rules';

/** How many texts each language leaves in English. */
const left = { hi: 11, gu: 10, ko: 9, kn: 3, bn: 0, vi: 0, ml: 0, mr: 8, ta: 0, da: 9 };

for (const [code, count] of Object.entries(left))
  test(`${code}: a text for every key, but for what it leaves in English`, () => {
    const [shared, own] = ['tables', 'older'].map((folder) => require(`../../src/i18n/${folder}/${code}`)[code]);
    // For a key in both folders the one in older wins; either folder alone may lack keys.
    expect(differences({ ...shared, ...own }, olderEn), code).toEqual({ missing: [], unknown: [] });
    const texts = olderTexts(code, shared, own);
    expect(Object.values(texts).filter((text) => !text)).toHaveLength(count);
    expect(texts.CURRENCY_LOGO).toBe(code === 'da' ? 'Kr.' : 'र');
  });
