import { resolve } from 'node:path';
import { test as base, expect, type Page } from '@playwright/test';
import { loginReply } from '../school/entrance';
import { olderLoginReply } from '../school/older';
import { type School, startSchool } from '../school/server';

export { expect };

interface File {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

const DOT = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

export const picture = (name: string): File => ({ name, mimeType: 'image/png', buffer: Buffer.from(DOT, 'base64') });
export const pdf = (name: string): File => ({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });

/** The client in a page, as one user of the school has it. */
export class Client {
  constructor(
    readonly page: Page,
    readonly school: School,
    /** It is the earlier client. */
    readonly older = false,
  ) {}

  private clock?: Promise<void>;

  /** Opens the client. */
  async open() {
    this.clock ??= this.page.clock.install();
    await this.clock;
    await this.page.goto(this.school.url);
    await this.passPicture();
  }

  /** The first scene waits a moment, which the page's own clock skips. */
  async passPicture() {
    // The earlier client doesn't wait before it asks who is there.
    await this.page.getByLabel('Logo').or(this.page.getByLabel('USERNAME')).first().waitFor();
    await this.page.clock.fastForward(4000);
  }

  /** Starts with the login that the device would have kept: the user is signed in already, and on the dashboard. */
  async signIn(username: string) {
    const { world, url } = this.school;
    const user = world.users.find((one) => one.username === username)!;
    await this.page.goto(`${url}resize/1x1/blank.png`); // a page of the same address, to reach its storage
    await this.page.evaluate(
      (data) => {
        localStorage.clear();
        localStorage.setItem('data', data);
      },
      JSON.stringify((this.older ? olderLoginReply : loginReply)(user, world, url)),
    );
    await this.open();
    await this.page.getByLabel('Menu').waitFor();
  }

  /** The navigator, which every drawn scene holds. */
  private navigator = () =>
    this.page.evaluateHandle(() => {
      const root = document.getElementById('root') as any;
      const held = (node: any): any =>
        node && (node.memoizedProps?.navigation ?? held(node.child) ?? held(node.sibling));
      return held(root[Object.keys(root).find((name) => name.startsWith('__reactContainer'))!]);
    });

  /** Opens a scene that no tile or button opens. */
  openScene = async (scene: string, params: object = {}) =>
    (await this.navigator()).evaluate((navigator, [key, bag]) => navigator.push(key, bag), [scene, params] as const);

  /** The scene on top, and what it was handed. */
  scene = async (): Promise<{ name: string; params?: Record<string, any> }> =>
    (await this.navigator()).evaluate((navigator) => {
      const { name, params } = navigator.getState().routes.at(-1);
      return { name, params };
    });

  /** Chooses one row after the other, each in the picker of its name. */
  async choose(choices: Record<string, string>) {
    for (const [picker, row] of Object.entries(choices)) {
      await this.page.getByRole('combobox', { name: picker }).click();
      // The list before it may still be going, with a row of the same name; even one of this name.
      const list = this.page.getByRole('listbox', { name: picker }).last();
      await list.getByRole('option', { name: row, exact: true }).click();
    }
  }

  /** Presses a button that opens the device's file chooser, and picks these files. */
  async attach(button: string, files: File[]) {
    const chooser = this.page.waitForEvent('filechooser');
    await this.page.getByRole('button', { name: button, exact: true }).click();
    await (await chooser).setFiles(files);
  }

  press = (button: string | RegExp) => this.page.getByRole('button', { name: button, exact: true }).last().click();

  /** Opens the sheet with the choices of a list, when an earlier one has gone. What slides is easily missed. */
  async openFilter() {
    await this.wait(1000);
    await this.press(/^FILTER/);
    await this.wait(1000);
  }

  /** Draws a finger from one point to the next. */
  private async draw([from, ...to]: { x: number; y: number }[]) {
    const touch = await this.page.context().newCDPSession(this.page);
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      touch.send('Input.dispatchTouchEvent', { type, touchPoints });
    await send('touchStart', from!);
    for (const point of to) {
      await send('touchMove', point);
      await this.page.waitForTimeout(16); // the speed counts too
    }
    await send('touchEnd');
  }

  /** Pulls down a list that stands at its top. */
  async pull() {
    await this.page.waitForTimeout(300); // rows that are still being laid out would slip from under the finger
    await this.draw([300, 320, 360, 400, 440, 480].map((y) => ({ x: 200, y })));
  }

  /** Draws a finger sideways across the middle of the page. */
  swipe = (...xs: number[]) => this.swipeAt(500, ...xs);

  async swipeAt(y: number, ...xs: number[]) {
    await this.wait(1000); // what still slides would go on from under the finger
    await this.draw([{ x: xs[0]!, y }, ...xs.map((x) => ({ x, y: y + 3 }))]);
    // What it set off comes to its end.
    await this.page.waitForTimeout(100);
    await this.wait(1000);
    await this.page.waitForTimeout(100);
  }

  /** What the device keeps under a key. */
  kept = (key: string) => this.page.evaluate((name) => localStorage.getItem(name), key);

  alert = (text: string | RegExp) => this.page.getByRole('alertdialog').filter({ hasText: text });

  /** Reads an alert and closes it. */
  async read(text: string | RegExp) {
    await expect(this.alert(text)).toBeVisible();
    await this.press('OK');
  }

  /** A moment after a save: until then SUBMIT, pressed again, counts as one more tap. */
  pause = () => this.wait(400);

  /** Lets the page's clock run, as for a list that waits before it asks. What the browser animates goes by its own clock. */
  async wait(ms: number) {
    await this.page.clock.runFor(ms);
    await this.page.waitForFunction(() =>
      document.getAnimations().every(({ effect }) => effect?.getComputedTiming().endTime === Number.POSITIVE_INFINITY),
    );
  }

  /** The screen stays open, and in sight, until this time. */
  async stay(time: string) {
    await this.page.clock.setFixedTime(time);
    await this.page.clock.fastForward(60_000);
  }

  /** The client was left with its screen open, and somebody comes back to it at this time. */
  async comeBack(time: string) {
    await this.page.clock.setFixedTime(time);
    await this.page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  }
}

/** The client of a build with these settings: they stand in its first script. */
export const withSettings = (page: Page, settings: Record<string, string>) =>
  page.route(/\/index-\w+\.js$/, async (route) => {
    const response = await route.fetch();
    const body = Object.entries(settings).reduce(
      (script, [name, value]) => script.replace(`\\"${name}\\":\\"\\"`, `\\"${name}\\":\\"${value}\\"`),
      await response.text(),
    );
    await route.fulfill({ response, body });
  });

interface ForWorker {
  /** Whether it is the earlier client that is tested. */
  older: boolean;
  schoolOfWorker: School;
}

export const test = base.extend<{ client: Client; school: School }, ForWorker>({
  older: [false, { option: true, scope: 'worker' }],
  schoolOfWorker: [
    async ({ older }, use) => {
      const school = await startSchool({ site: resolve(older ? 'dist/older' : 'dist/web') });
      await use(school);
      school.stop();
    },
    { scope: 'worker' },
  ],
  school: async ({ schoolOfWorker }, use) => {
    schoolOfWorker.reset();
    await use(schoolOfWorker);
  },
  client: async ({ page, school, older }, use) => use(new Client(page, school, older)),
});
