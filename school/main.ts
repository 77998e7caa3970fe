import { networkInterfaces } from 'node:os';
import { resolve } from 'node:path';
import { PASSWORD } from './entrance';
import { postSamples } from './samples';
import { startSchool } from './server';

/** The folder of the client to show, and which of the two it is. */
const [folder, client] = process.argv.slice(2);
/** Who finds anything behind the sign-in. */
const ROLES =
  client === 'older'
    ? ['student', 'teacher', 'principal']
    : ['student', 'parent', 'teacher', 'principal', 'admin', 'security'];

/** Where other devices reach this computer: theirs is another "localhost". */
const fromOutside = (url: string) =>
  Object.values(networkInterfaces())
    .flatMap((addresses = []) => addresses)
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => url.replace('localhost', address));

const welcome = (urls: string[]) => `
  The school is open: ${urls.join('\n  From other devices: ')}
  Everybody's password is "${PASSWORD}".

  role         at the school   at the college
${ROLES.map((role) => `  ${role.padEnd(12)} ${role.padEnd(15)} ${role}.college`).join('\n')}

  Press Ctrl+C to close it.
`;

const { PORT = 8080, HOST } = process.env;
const school = {
  site: folder && resolve(folder),
  host: HOST === '0.0.0.0' ? HOST : undefined, // some systems have the computer's name there
};
// A port that is taken gives way to a free one.
startSchool({ ...school, port: Number(PORT) })
  .catch(() => startSchool(school))
  .then(({ url, world }) => {
    postSamples(world, url);
    console.log(welcome([url, ...(school.host ? fromOutside(url) : [])]));
  });
