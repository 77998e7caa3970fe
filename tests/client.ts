import { test as base, expect, type Page } from '@playwright/test';
import { loginReply } from '../school/entrance';
import { type School, startSchool } from '../school/server';

export { expect };

/** The client in a page, as one user of the school has it. */
class Client {
  constructor(
    readonly page: Page,
    readonly school: School,
  ) {}

  /** Opens the client; its first scene waits a moment that the page's own clock skips. */
  async open() {
    await this.page.clock.install();
    await this.page.goto(this.school.url);
    await this.page.getByLabel('Logo').waitFor();
    await this.page.clock.runFor(4000);
  }

  /** Starts with the login that the device would have kept: the user is signed in already. */
  async signIn(username: string) {
    const { world, url } = this.school;
    const user = world.users.find((one) => one.username === username)!;
    const login = JSON.stringify(loginReply(user, world, url));
    await this.page.addInitScript((data) => {
      if (!sessionStorage.getItem('begun')) localStorage.setItem('data', data);
      sessionStorage.setItem('begun', 'yes');
    }, login);
    await this.open();
  }

  /** What the device keeps under a key. */
  kept = (key: string) => this.page.evaluate((name) => localStorage.getItem(name), key);

  alert = (text: string | RegExp) => this.page.getByRole('alertdialog').filter({ hasText: text });

  /** Lets the page's clock run, as for a list that waits before it asks. */
  wait = (ms: number) => this.page.clock.runFor(ms);
}

export const test = base.extend<{ client: Client; school: School }, { schoolOfWorker: School }>({
  schoolOfWorker: [
    // biome-ignore lint/correctness/noEmptyPattern: the fixture's form
    async ({}, use) => {
      const school = await startSchool();
      await use(school);
      school.stop();
    },
    { scope: 'worker' },
  ],
  school: async ({ schoolOfWorker }, use) => {
    schoolOfWorker.reset();
    await use(schoolOfWorker);
  },
  client: async ({ page, school }, use) => use(new Client(page, school)),
});
