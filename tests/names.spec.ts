/*
 * Compares paths within each folder, lower-cased and without their last ending, so 'Menu.tsx'
 * beside 'menu.ts', or beside a folder 'menu', fails the test.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from '@playwright/test';

test('no two names differ by case or ending alone: some systems and bundlers take one for the other', () => {
  for (const folder of ['assets', 'school', 'scripts', 'src', 'tests']) {
    const names = readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) =>
      name.replace(/\.\w+$/, '').toLowerCase(),
    );
    expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([]);
  }
});
