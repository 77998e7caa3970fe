/**
 * Checks everything: types, format and lint, the client in a real browser, and the builds for all three systems.
 * `npm test -- tests/login.spec.ts` builds the web client and runs just these tests.
 */
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { bin, build, findBrowsers, installPackages, root, run, schoolSettings, webIsStale } from './tools.mjs';

const some = process.argv.slice(2);
const count = { passed: 0, failed: 0 };

/** A step counts as one check; the browser's tests count one by one. */
async function check(name, step) {
  const began = Date.now();
  const { passed } = await step();
  count[passed ? 'passed' : 'failed'] += 1;
  console.log(`${passed ? '✓' : '✗'} ${name} (${Math.round((Date.now() - began) / 1000)} s)`);
  return passed;
}

async function browserTests() {
  const report = join(root, 'dist/tests.json');
  rmSync(report, { force: true });
  const { chromium, shell } = await findBrowsers();
  await run(bin('playwright'), ['test', ...some], {
    env: { ...schoolSettings, CHROMIUM_PATH: chromium, CHROMIUM_SHELL_PATH: shell },
  });
  if (!existsSync(report)) {
    count.failed += 1;
    return;
  }
  const { stats, errors } = JSON.parse(readFileSync(report, 'utf8'));
  count.passed += stats.expected + stats.flaky;
  count.failed += stats.unexpected + errors.length;
}

await installPackages();
if (!some.length) {
  await check('types', () => run(bin('tsc'), ['-p', '.']));
  await check('format and lint', () => run(bin('biome'), ['check', '--error-on-warnings', '.']));
}
const nameOf = (platform, older) => `${platform} build${older ? ' of the earlier client' : ''}`;
const webBuild = (older, how) => check(nameOf('web', older), () => build('web', { school: true, older, ...how }));

/** These builds take what the browser's tests leave of the processor. */
async function otherBuilds() {
  await webBuild(true); // its tests come last
  for (const older of [false, true]) {
    await check(nameOf('Android', older), () => build('android', { older, patient: true }));
    await check(nameOf('iOS', older), () => build('ios', { older, patient: true }));
  }
}

if (some.length) {
  const older = some.some((name) => name.includes('older'));
  if (!webIsStale(older) || (await webBuild(older, { hasty: true }))) await browserTests();
} else {
  const web = await webBuild(false);
  await Promise.all([web && browserTests(), otherBuilds()]);
}
console.log(`${count.passed} passed, ${count.failed} failed`);
process.exitCode = count.failed ? 1 : 0;
