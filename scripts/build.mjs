/** Writes one build: `npm run build:web`. */
import { build, fail, installPackages } from './tools.mjs';

const platform = process.argv[2];
await installPackages();
console.log(`Building for ${platform} …`);
if (!(await build(platform)).passed) fail(`The build for ${platform} failed.`);
console.log(`dist/${platform} is ready.`);
