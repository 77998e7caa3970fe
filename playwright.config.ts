import { defineConfig } from '@playwright/test';

const { CHROMIUM_PATH = '/usr/bin/chromium', CHROMIUM_SHELL_PATH = CHROMIUM_PATH } = process.env;
const args = [
  '--no-sandbox',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--disable-quic',
];

/** For what needs a camera: the quick browser has none. This one pretends to have it. */
export const withCamera = { executablePath: CHROMIUM_PATH, args: [...args, '--use-fake-device-for-media-stream'] };

/** The tests use the web build as people do, in Chromium, against the small school. */
export default defineConfig<object, { older: boolean }>({
  testDir: 'tests',
  projects: [
    { name: 'current', testIgnore: 'older/**' },
    { name: 'older', testMatch: 'older/**', use: { older: true } },
  ],
  fullyParallel: true,
  workers: '75%',
  forbidOnly: !!process.env.CI,
  reporter: [['list'], ['json', { outputFile: 'dist/tests.json' }]],
  outputDir: 'dist/test-results',
  // A test that fails once and then passes is named in the report, as flaky.
  retries: 1,
  // Only a computer that is busy with other things needs as long as this.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  use: {
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'en-GB',
    timezoneId: 'Europe/London',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: CHROMIUM_SHELL_PATH, args },
  },
});
