/** Writes one build: `npm run build:web`, or `npm run build:web -- older` for the earlier client. */
import { build, fail, folderOf, installPackages } from './tools.mjs';

const [platform, client] = process.argv.slice(2);
const older = client === 'older';
await installPackages();
console.log(`Building for ${platform} …`);
if (!(await build(platform, { older })).passed) fail(`The build for ${platform} failed.`);
console.log(`${folderOf(platform, older)} is ready.`);
