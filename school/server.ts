import { existsSync, readFileSync, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { document, picture } from './pictures';
import { type Ask, refuse, type Upload } from './reply';
import { openRooms } from './rooms';
import { routes } from './routes';
import { makeWorld } from './world';

/** What a test can make the school do with a request instead of answering it. */
export interface Mood {
  status?: number;
  reply?: object;
  refuse?: string;
  /** Milliseconds to wait before anything else happens, or what to wait for. */
  wait?: number | Promise<unknown>;
  /** A web page in place of a reply, as a hotspot sends it. */
  page?: string;
  /** Does what it was asked all the same: only the answer gets lost. */
  done?: boolean;
  /** Breaks the connection. */
  drop?: boolean;
  /** Stays until the next reset; otherwise it is over after one request. */
  always?: boolean;
}

/** These answer without an access-token pair. */
const OPEN = new Set([
  'api/users/login_mobile',
  'api/users/checkemailforgotpassword',
  'api/users/forgot',
  'api/users/getprofile/',
  'admin/onlineadmission/',
  'api/bookcategory/getBookCategoryWithinInstitute_mobile',
  'api/homework/TeacherUploadHomework',
  'payment',
  'v1/questions/fetchquestionsFromarr',
  'api/exam_attended/',
]);

async function readBody(request: IncomingMessage): Promise<Pick<Ask, 'fields' | 'files'>> {
  const pieces: Buffer[] = [];
  for await (const piece of request) pieces.push(piece);
  const bytes = Buffer.concat(pieces);
  const type = request.headers['content-type'] ?? '';
  if (!bytes.length) return { fields: {}, files: [] };
  if (type.includes('json')) return { fields: JSON.parse(bytes.toString()), files: [] };
  const form = await new Response(bytes, { headers: { 'content-type': type } }).formData();
  const fields: Ask['fields'] = {};
  const files: Upload[] = [];
  for (const [field, value] of form as unknown as Iterable<[string, string | File]>) {
    if (typeof value === 'string') fields[field] = value;
    else files.push({ field, name: value.name, type: value.type, bytes: Buffer.from(await value.arrayBuffer()) });
  }
  return { fields, files };
}

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

/** Starts the school, and with it the web client. Everybody's password is known, so only this computer reaches it by itself. */
export async function startSchool({ port = 0, host = '127.0.0.1', site = resolve('dist/web') } = {}) {
  let world = makeWorld();
  let moods = new Map<string, Mood[]>();
  const received: Ask[] = [];

  const find = (path: string) => {
    const leads = (key: string) => key.endsWith('/') && path.startsWith(key);
    const key = routes[path] ? path : Object.keys(routes).find(leads);
    return key ? { key, tail: decodeURIComponent(path.slice(key.length)) } : undefined;
  };

  async function answer(request: IncomingMessage, response: ServerResponse) {
    const { method = 'GET', headers } = request;
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://school');
    const path = pathname.slice(1);
    const found = find(path);
    if (!found) return serve(path, response);

    const { key, tail } = found;
    const user = world.users.find(
      (one) => one.accessToken === headers['x-access-token'] && one.access === headers.access_token,
    );
    const ask = {
      ...(method === 'GET' ? { fields: Object.fromEntries(searchParams), files: [] } : await readBody(request)),
      method,
      path,
      headers: headers as Ask['headers'],
      tail,
      user: user!,
      world,
      origin: `http://${headers.host}/`,
    };
    received.push(ask);

    const waiting = moods.get(key) ?? moods.get(path) ?? [];
    const mood = waiting[0]?.always ? waiting[0] : waiting.shift();
    const { wait } = mood ?? {};
    await (typeof wait === 'number' ? new Promise((done) => setTimeout(done, wait)) : wait);
    if (mood?.done) routes[key]!(ask);
    if (mood?.drop) return request.socket.destroy();
    const say = (reply: object, status = 200) =>
      response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(reply));
    if (mood?.page) return response.writeHead(200, { 'content-type': 'text/html' }).end(mood.page);
    if (mood?.status || mood?.reply || mood?.refuse !== undefined)
      return say(mood.reply ?? refuse(mood.refuse ?? 'The school is closed'), mood.status);
    // The earlier client has no token pair, and doesn't name itself.
    const older = !headers.request_from && !headers['x-access-token'];
    if (!user && !older && !OPEN.has(key))
      return say({ ...refuse('Your session has expired'), type: 'session_expire' });
    const reply = routes[key]!(ask);
    if ('webPage' in reply) response.writeHead(200, { 'content-type': TYPES['.html'] }).end(reply.webPage);
    else say(reply);
  }

  /** The client's scripts travel packed, as from a real server. Their names change with them. */
  const packed = new Map<string, Buffer>();
  function pack(file: string) {
    const known = packed.get(file) ?? gzipSync(readFileSync(file));
    packed.set(file, known);
    return known;
  }

  function serve(path: string, response: ServerResponse) {
    const uploaded = world.files.get(decodeURIComponent(path));
    if (uploaded) return response.writeHead(200, { 'content-type': uploaded.type }).end(uploaded.bytes);
    if (path.startsWith('assets/uploads/') && path.endsWith('.pdf'))
      return response.writeHead(200, { 'content-type': 'application/pdf' }).end(document(path));
    if (path.startsWith('resize/') || path.startsWith('assets/uploads/'))
      return response.writeHead(200, { 'content-type': 'image/svg+xml' }).end(picture(path));
    const file = join(site, path);
    const real = path && file.startsWith(site) && existsSync(file) && statSync(file).isFile();
    if (!real && extname(path)) return response.writeHead(404).end();
    const shown = real ? file : join(site, 'index.html');
    const type = { 'content-type': TYPES[extname(shown)] ?? 'application/octet-stream' };
    if (extname(shown) === '.js') response.writeHead(200, { ...type, 'content-encoding': 'gzip' }).end(pack(shown));
    else response.writeHead(200, type).end(readFileSync(shown));
  }

  const server = createServer((request, response) => {
    answer(request, response).catch((error) => {
      console.error(error);
      response.writeHead(500).end('{}');
    });
  });
  const rooms = openRooms(server);
  await new Promise<void>((done, fail) => server.once('error', fail).listen(port, host, done));

  const next = (path: string, mood: Mood) => void moods.set(path, [...(moods.get(path) ?? []), mood]);

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}/`,
    received,
    rooms,
    get world() {
      return world;
    },
    /** The requests that came in for a path, in their order. */
    asked: (path: string) => received.filter((ask) => ask.path === path),
    /** What the school does with the next request for a path. */
    next,
    /** The same, but its answer doesn't leave before the test calls what this gives. */
    hold: (path: string, mood: Mood = {}) => {
      let release = () => {};
      next(path, {
        ...mood,
        wait: new Promise<void>((done) => {
          release = done;
        }),
      });
      return () => release();
    },
    /** A fresh day: nothing received, nothing posted, the best of moods. */
    reset: () => {
      world = makeWorld();
      moods = new Map();
      received.length = 0;
    },
    stop: () => {
      rooms.stop();
      server.closeAllConnections();
      server.close();
    },
  };
}

export type School = Awaited<ReturnType<typeof startSchool>>;
