/** Starts the small school with the web client: `npm start`, or `npm start -- older` for the earlier one. PORT names the port. */
import { bin, build, fail, folderOf, installPackages, run, webIsStale } from './tools.mjs';

const older = process.argv[2] === 'older';
await installPackages();
if (webIsStale(older)) {
  console.log('Building the web client …');
  if (!(await build('web', { hasty: true, school: true, older })).passed) fail('The web client could not be built.');
}
await run(bin('tsx'), ['school/main.ts', folderOf('web', older), older ? 'older' : 'current']);
