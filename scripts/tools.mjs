import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { setPriority } from 'node:os';
import { delimiter, join } from 'node:path';

/** What the scripts of this folder share. They run on a bare Node.js: nothing is installed before `installPackages`. */
export const root = join(import.meta.dirname, '..');
const windows = process.platform === 'win32';

export function fail(words) {
  console.error(words);
  process.exit(1);
}

/** Runs a command to its end; its output shows at once, or, `quiet`, only when it failed. A patient one lets others go first. */
export function run(command, args, { quiet = false, patient = false, env = {}, cwd = root } = {}) {
  return new Promise((done) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', quiet ? 'pipe' : 'inherit', quiet ? 'pipe' : 'inherit'],
      shell: windows,
    });
    if (patient && child.pid) setPriority(child.pid, 10);
    let output = '';
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => (output += text));
    child.on('error', (error) => done({ passed: false, output: error.message }));
    child.on('close', (code) => {
      if (code && quiet) console.error(output);
      done({ passed: code === 0, output });
    });
  });
}

/** A command of an installed package. */
export const bin = (name) => join(root, 'node_modules', '.bin', name);

/** Installs the packages unless those that stand there are the ones the lock file names. */
export async function installPackages() {
  const stamp = join(root, 'node_modules', '.installed');
  const lock = readFileSync(join(root, 'package-lock.json'), 'utf8');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  console.log('Installing packages …');
  const { passed } = await run('npm', ['ci', '--ignore-scripts', '--no-audit', '--no-fund'], { quiet: true });
  if (!passed) fail('The packages could not be installed: npm needs a package registry that answers.');
  writeFileSync(stamp, lock);
}

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(existsSync);

/**
 * Two browsers for the tests: a Chromium, which CHROMIUM_PATH may name, and the quicker one without window and camera that
 * Debian has as well. Both are installed where that can be done; elsewhere one does for both.
 */
export async function findBrowsers() {
  const found = () => ({
    chromium: process.env.CHROMIUM_PATH ?? ['chromium', 'chromium-browser', 'google-chrome'].map(onPath).find(Boolean),
    shell: onPath('chromium-headless-shell'),
  });
  if (!(found().chromium && found().shell) && onPath('apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    spawnSync('apt-get', ['update'], { stdio: 'ignore' });
    const install = ['install', '-y', 'chromium', 'chromium-headless-shell'];
    await run('apt-get', install, { quiet: true, env: { DEBIAN_FRONTEND: 'noninteractive' } });
  }
  const { chromium, shell = chromium } = found();
  return chromium ? { chromium, shell } : fail('The tests need a Chromium: install one, or name it in CHROMIUM_PATH.');
}

/** Where a build stands: the current client's under its system's name, the earlier one's beside it. */
export const folderOf = (platform, older = false) =>
  `dist/${older ? ['older', platform].filter((name) => name !== 'web').join('-') : platform}`;

/** With these settings the client pays at the small school: no money moves. */
export const schoolSettings = { PAYMENT_PAGE_URL: '/payment' };

/** Stands beside the web client that was built for the small school. */
const forSchool = (older) => join(root, `${folderOf('web', older)}.for-school`);

/**
 * Writes one build into dist/. A hasty one is written in seconds, and somewhat larger. `school` makes it one for the small
 * school, `older` one of the earlier client.
 */
export async function build(platform, { hasty = false, school = false, older = false, patient = false } = {}) {
  if (platform === 'web') rmSync(forSchool(older), { force: true });
  const result = await run(bin('expo'), ['export', '--platform', platform, '--output-dir', folderOf(platform, older)], {
    quiet: true,
    patient,
    env: {
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_OFFLINE: '1',
      EXPO_PUBLIC_CLIENT: older ? 'older' : '',
      ...(school && schoolSettings),
      ...(hasty && { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '0', EXPO_UNSTABLE_TREE_SHAKING: '0' }),
    },
  });
  if (school && result.passed) writeFileSync(forSchool(older), '');
  return result;
}

const newest = (path) =>
  statSync(path).isDirectory()
    ? Math.max(0, ...readdirSync(path).map((name) => newest(join(path, name))))
    : statSync(path).mtimeMs;

/** Whether the web client is older than anything it is made of, or wasn't built for the small school. */
export function webIsStale(older = false) {
  const page = join(root, folderOf('web', older), 'index.html');
  return (
    !existsSync(page) ||
    !existsSync(forSchool(older)) ||
    ['src', 'assets', 'index.ts', 'app.config.ts', 'metro.config.js', 'package-lock.json'].some(
      (name) => newest(join(root, name)) > statSync(page).mtimeMs,
    )
  );
}
