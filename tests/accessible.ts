import AxeBuilder from '@axe-core/playwright';
import { type Client, expect, test } from './client';

/** A button to press, or anything else on the way to a scene. */
export type Step = string | RegExp | ((client: Client) => Promise<unknown>);

/** Runs in the page: texts and pictures that a side of the window cuts off, and what is too small to be read. */
function faults() {
  const found: string[] = [];
  const scrolls = (one: Element | null): boolean =>
    !!one &&
    ((one.scrollWidth > one.clientWidth && getComputedStyle(one).overflowX === 'auto') || scrolls(one.parentElement));
  for (const one of document.querySelectorAll<HTMLElement>('[dir], input, textarea, img')) {
    const { left, right, width } = one.getBoundingClientRect();
    const shown = width > 0 && right > 0 && left < innerWidth && !one.closest('[inert], [aria-hidden=true]');
    // A long text that runs by has a transform of its own.
    if (!shown || one.style.transform) continue;
    const name = `"${one.textContent || one.ariaLabel || one.tagName}"`;
    if ((left < -1 || right > innerWidth + 1) && !scrolls(one)) found.push(`${name} is cut off`);
    if (one.matches('[dir]') && Number.parseFloat(getComputedStyle(one).fontSize) < 11) found.push(`${name} is tiny`);
  }
  if (document.documentElement.scrollWidth > screen.width) found.push('The page is wider than its window');
  return found;
}

/** Tries each scene on small phones and with what helps people who can't see. A name is followed by who opens it, and how. */
export function accessible(scenes: Record<string, [username: string, ...steps: Step[]]>) {
  for (const [name, [username, ...steps]] of Object.entries(scenes))
    test(`${name}: for every eye, hand and ear, also on a small phone`, async ({ client, page }) => {
      await (username ? client.signIn(username) : client.open());
      for (const step of steps) await (typeof step === 'function' ? step(client) : client.press(step));
      await page.waitForLoadState('networkidle');
      for (const width of [390, 320]) {
        await page.setViewportSize({ width, height: 640 });
        await expect.soft.poll(() => page.evaluate(faults), `${width} wide`).toEqual([]);
      }
      await client.wait(1000); // what still fades in can't be read yet
      // There are no frames of other origins, for which it would start a page of its own each time.
      const { violations } = await new AxeBuilder({ page }).setLegacyMode().analyze();
      const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
      expect(
        serious.flatMap(({ id, nodes }) =>
          nodes.map(({ html, any }) => `${id}: ${html.slice(0, 200)} ${any[0]?.message}`),
        ),
      ).toEqual([]);
    });
}
