/** Starts the small school with the web client: `npm start`. PORT names the port. */
import { bin, build, fail, installPackages, run, webIsStale } from './tools.mjs';

await installPackages();
if (webIsStale()) {
  console.log('Building the web client …');
  if (!(await build('web', { hasty: true, school: true })).passed) fail('The web client could not be built.');
}
await run(bin('tsx'), ['school/main.ts']);
