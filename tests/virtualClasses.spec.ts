/*
 * Tests virtual classes on three levels: the list and its form against the `school` server, whole
 * rooms between several browsers' contexts, and `makeRoom` alone with a socket and connections
 * that merely take notes. In the browser, people arrive with `comes`, go in with `enter`, and are
 * then judged by what their pages really play, through `sees` and `hears`. Those poll, because
 * connections come about in their own time. `quietRoom` gives exact lists of events instead, one
 * list for each step. The demonstrations at the end share the same measuring but open their scenes
 * directly.
 */
import type { Browser, Page } from '@playwright/test';
import { withCamera } from '../playwright.config';
import type { School } from '../school/server';
import { makeRoom } from '../src/communication/rooms/room';
import { Client, expect, test, withSettings } from './client';
import { secondTab, signOut } from './tabs';

// A camera and a microphone that film and hum by themselves, and connections within one computer.
test.use({ launchOptions: { ...withCamera, args: [...withCamera.args, '--allow-loopback-in-peer-connection'] } });

const check = 'api/virtual_classes/checkMeetingId';
const add = 'api/virtual_classes/addmeeting';

const openClasses = async (client: Client, username: string) => {
  // Signing in works on a page that is in use, too: the test of the status goes from the
  // administrator to the student this way.
  await client.signIn(username);
  await client.press('Menu');
  await client.press('View More');
  await client.press('Virtual Class');
};

/** Ticks rows in the list of a field. */
const tick = async ({ page, press }: Client, field: string, ...rows: (string | RegExp)[]) => {
  await page.getByRole('combobox', { name: field }).click();
  // A click turns a row over rather than setting it, so naming a row that is already ticked takes
  // it out again.
  for (const name of rows) await page.getByRole('checkbox', { name, exact: true }).click();
  await press('Done');
  await expect(page.getByRole('dialog')).toBeHidden();
};

/** Chooses whom a class is for. */
const chooseClass = async (client: Client, ...sections: string[]) => {
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Shift': 'Morning',
    'Select Class': 'Class 7',
  });
  await tick(client, 'Select Section', ...sections);
};

test('a teacher plans a class: its id is checked first, and what is refused stays in the form', async ({
  client,
  page,
  school,
}) => {
  const { world } = school;
  const student = world.students[0]!;
  await openClasses(client, 'teacher');
  await client.press('Add');
  await client.press('SUBMIT');
  await client.read('Select Meeting Id');
  const id = page.getByLabel('Meeting ID');
  await id.fill('Questions before the exam');
  // Leaving the field is what sends the check, so each `blur` here stands for one request.
  await id.blur();
  await client.read('This meeting id is taken');
  await expect(id).toHaveValue('');
  // Nobody hears of an id that is another one by then.
  const late = school.hold(check);
  await id.fill('Questions before the exam');
  await id.blur();
  // The second check must have reached the server before the id changes. Otherwise the held answer
  // wouldn't belong to an id that has since been replaced.
  await expect.poll(() => school.asked(check)).toHaveLength(2);
  await id.fill('Maths');
  late();

  await chooseClass(client, 'A', 'B');
  await tick(client, 'Select Student', /Mira Halden/);
  // Other sections have other students.
  await tick(client, 'Select Section', 'B');
  await page.getByLabel('Select Submission Date').fill('2030-01-02');
  await id.fill('Maths ### 1');
  const answer = school.hold(check);
  await client.press('SUBMIT');
  // The press on SUBMIT also takes the focus from the field and so starts a check, whose answer is
  // held. The pause gives a form that doesn't wait for it the time to send too early.
  await page.waitForTimeout(200);
  expect(school.asked(add)).toHaveLength(0);
  answer();
  await client.read('Meeting Successfully Created');
  await expect(page.getByText('Maths ### 1')).toBeVisible();

  // The four checks are the refused id twice, `Maths` when the focus moved on to the lists, and
  // `Maths ### 1` at SUBMIT.
  expect(school.asked(check)).toHaveLength(4);
  const { fields } = school.asked(add)[0]!;
  // Comparing entries instead of objects makes the order of the fields count as well. Sections A
  // and B were ticked and B was then ticked again, which leaves A alone; the student chosen before
  // that change is gone, so `student_id` is empty.
  expect(Object.entries(fields)).toEqual(
    Object.entries({
      academic_year_id: student.academic_id,
      class_id: student.class_id,
      createdby: world.users[0]!.id,
      department_id: student.stream_id,
      institute_id: 1,
      meeting_id: 'Maths ### 1',
      section_id: [student.section_id],
      student_id: [],
      shift_id: student.shift_id,
      start_time: fields.start_time,
      virtual_class_date: '2030-01-02',
      virtual_class_no: 2,
      description: '',
      notification: 'Anna Berg invites you to the virtual class Maths ### 1 on 2030-01-02.',
    }),
  );
  // The start time depends on the clock, so the comparison above takes it from the request itself
  // and its form is checked here.
  expect(fields.start_time).toMatch(/^\d\d:\d\d$/);
});

test('an administrator closes a class, which nobody can join then', async ({ client, page, school }) => {
  const path = 'api/virtual_classes/updateMStatus';
  const status = page.getByRole('combobox', { name: 'Select Status' });
  await openClasses(client, 'admin');
  // The answer is held so that the moment in between can be seen: the field is locked while the
  // server is silent, and falls back to `Active` on the refusal.
  const answer = school.hold(path, { refuse: 'The year is closed' });
  await client.choose({ 'Select Status': 'InActive' });
  await expect(status).toBeDisabled();
  answer();
  await client.read('The year is closed');
  await expect(status).toHaveText('Active');
  await client.choose({ 'Select Status': 'InActive' });
  await client.read('Meeting Status changed');
  await expect(status).toHaveText('InActive');
  // The refused request is the first in the list, so the accepted one is at index 1. `InActive`
  // travels as the text `0`.
  expect(school.asked(path)[1]!.fields).toEqual({
    academic_year_id: 2601,
    institute_id: 1,
    meeting_status: '0',
    virtual_class_no: 1,
  });

  // The student signs in afresh and gets the status from the server, which shows that the change
  // was kept there and not just on the administrator's screen.
  await openClasses(client, 'student');
  await expect(status).toHaveText('InActive');
  await expect(status).toBeDisabled();
  await client.press('Join');
  await client.read('This class is not active');
  await expect(page.getByRole('heading', { name: 'Meeting List' })).toBeVisible();
});

// Nobody stays in a room for the next test.
test.afterEach(async ({ browser }) => {
  for (const context of browser.contexts()) await context.close();
});

/** Somebody in a browser of their own, who gives the client camera and microphone, or doesn't. */
const comes = async (browser: Browser, school: School, username: string, permissions = ['camera', 'microphone']) => {
  // Each context has its own storage, so several people can be signed in at once. An empty list of
  // permissions gives somebody without camera and microphone.
  const context = await browser.newContext({ permissions });
  const client = new Client(await context.newPage(), school);
  await openClasses(client, username);
  return client;
};

/** From the list into the room of its newest class. */
const enter = async ({ page, press }: Client, button: string) => {
  // The button in the list is `Start` or `Join`, depending on who comes, but the question that
  // follows is answered with `Join` by both.
  await page.getByRole('button', { name: button, exact: true }).first().click();
  await page.getByText('Are you sure you want to join this class?').waitFor();
  await press('Join');
};

/** The pictures that move, by what they are called. */
const seen = (page: Page) =>
  page.evaluate(async () => {
    // `requestVideoFrameCallback` answers when a new frame is shown, so the evaluation waits for
    // one from every video. Those without a width are left out, and the result is the number of
    // the rest.
    const moving = [...document.querySelectorAll('video')].map(async (video) => {
      const frames = video.getVideoPlaybackQuality().totalVideoFrames;
      await new Promise((done) => video.requestVideoFrameCallback(done));
      return video.getVideoPlaybackQuality().totalVideoFrames >= frames && video.videoWidth > 0;
    });
    return (await Promise.all(moving)).filter(Boolean).length;
  });

/** How loud the last person in the room has been in the last moment, as this page plays it. */
const loudness = (page: Page) =>
  page.evaluate(() => {
    const stream = [...document.querySelectorAll('video')].at(-1)!.srcObject as MediaStream;
    const kept = window as unknown as { ears?: Map<MediaStream, AnalyserNode> };
    // One ear is kept on the window for each stream, so that repeated polls go on listening with
    // it and don't open a new `AudioContext` each time. A stream that comes with a new connection
    // gets its own.
    kept.ears ??= new Map();
    const { ears } = kept;
    if (!ears.has(stream)) {
      const context = new AudioContext();
      // 32768 samples are about 0.7 seconds of sound at 48000 a second. After a mute, the older
      // sound needs that long to drop out of the reading.
      const ear = new AnalyserNode(context, { fftSize: 32768 });
      context.createMediaStreamSource(stream).connect(ear);
      ears.set(stream, ear);
    }
    const waves = new Float32Array(32768);
    ears.get(stream)!.getFloatTimeDomainData(waves);
    // The measure is the largest swing in either direction, from 0 for silence to about 1 for full
    // volume.
    return Math.max(...waves.map(Math.abs));
  });

const hears = (page: Page) => expect.poll(() => loudness(page)).toBeGreaterThan(0.01);
/**
 * A new ear begins with zeros and would pass for silence at once. This therefore proves something
 * only after `hears` has listened to the same stream. The limits 0.01 and 0.001 lie apart, so
 * faint noise counts as neither.
 */
const hearsNothing = (page: Page) => expect.poll(() => loudness(page)).toBeLessThan(0.001);
const sees = (page: Page, pictures: number) => expect.poll(() => seen(page)).toBe(pictures);

test('a teacher makes a class, in which all see and hear each other, mute, leave and come back, also after a lost connection', async ({
  browser,
  school,
}) => {
  const teacher = await comes(browser, school, 'teacher');
  await teacher.press('Add');
  await teacher.page.getByLabel('Meeting ID').fill('Fractions');
  await chooseClass(teacher, 'A');
  await teacher.page.getByLabel('Select Submission Date').fill('2030-01-02');
  await teacher.press('SUBMIT');
  await teacher.read('Meeting Successfully Created');
  await teacher.page.getByText('Fractions').waitFor();
  await enter(teacher, 'Start');
  await expect(teacher.page.getByText('Meeting ID - Fractions')).toBeAttached();
  // The one picture is the teacher's own; after the student has come, each page shows its own and
  // the other's.
  await sees(teacher.page, 1);
  const student = await comes(browser, school, 'student');
  await enter(student, 'Join');
  for (const { page } of [teacher, student]) {
    await sees(page, 2);
    await hears(page);
  }

  await teacher.press('Mute');
  await hearsNothing(student.page);
  await teacher.press('Unmute');
  await hears(student.page);

  // Everybody comes back under a new name.
  const other = ({ page }: Client) => page.locator('video').last();
  // The labels are taken before the connection is lost. Without waiting for them to change, `sees`
  // and `hears` could be satisfied by the pictures from before the loss.
  const names = await Promise.all([teacher, student].map((one) => other(one).getAttribute('aria-label')));
  school.rooms.lose();
  for (const [at, one] of [teacher, student].entries()) {
    await expect(other(one)).not.toHaveAttribute('aria-label', names[at]!);
    await sees(one.page, 2);
    await hears(one.page);
  }

  await student.press('Close');
  await student.press('OK');
  await sees(teacher.page, 1);
  // Out of the class, the same button finds no connection to close and says so. `Join` then leads
  // back in from the same page.
  await student.press('Close');
  await student.read('There are no user connected right now.');
  await student.press('Join');
  await sees(teacher.page, 2);
  await hears(student.page);

  // Who signs out in another tab has left the room, too.
  const tab = await secondTab(student);
  await tab.open();
  await signOut(tab);
  await sees(teacher.page, 1);
});

test('somebody without a camera sees and hears the others, who can be silenced and sent away', async ({
  browser,
  school,
}) => {
  const teacher = await comes(browser, school, 'teacher');
  const student = await comes(browser, school, 'student', []);
  // The student is there first, and so has to ask for picture and sound.
  await enter(student, 'Join');
  // `exact` keeps this apart from `Mute this participant`, which belongs to the others in the
  // room.
  await expect(student.page.getByRole('button', { name: 'Mute', exact: true })).toBeDisabled();
  await enter(teacher, 'Start');
  // One picture is enough here: it is the teacher's, as the student sends none.
  await sees(student.page, 1);
  await hears(student.page);

  const change = (what: string) => student.press(`${what} this participant`);
  await change('Mute');
  await hearsNothing(student.page);
  await change('Pause');
  await change('Play');
  // Mute has to outlast pausing and playing. The pause gives returning sound time to fill the ear;
  // without it the next check could pass on the silence from before `Play`.
  await student.page.waitForTimeout(1000);
  await hearsNothing(student.page);
  await change('Unmute');
  await hears(student.page);
  await change('Remove');
  await expect(student.page.locator('video')).toHaveCount(0);

  // Whichever way the room is left, its camera goes off.
  await teacher.page.evaluate(() => {
    // The tracks are kept on the window because the video element is gone once the room is left,
    // while the tracks can still tell whether they have ended: one for the camera, one for the
    // microphone.
    (window as any).own = (document.querySelector('video')!.srcObject as MediaStream).getTracks();
  });
  await teacher.press('Back');
  await teacher.read('Are you sure you want to end this class?');
  await expect(teacher.page.locator('video')).toHaveCount(0);
  expect(await teacher.page.evaluate(() => (window as any).own.map((track: any) => track.readyState))).toEqual([
    'ended',
    'ended',
  ]);
  await teacher.press('Back');
  await teacher.read('There are no user connected right now.');
  await expect(teacher.page.getByText('Are you sure you want to join this class?')).toBeVisible();
});

/** Runs in the page: another program has the camera that is asked for next. */
function refuseOnce() {
  // The function is sent to the page as text and can't use anything from around it. The property
  // set on the object hides the method of its prototype, and deleting it brings that method back.
  // So exactly one request fails and the next one reaches the camera.
  const devices = navigator.mediaDevices;
  devices.getUserMedia = async () => {
    delete (devices as Partial<MediaDevices>).getUserMedia; // that of every device is there again
    throw new DOMException('In use', 'NotReadableError');
  };
}

test('who switches the camera is still seen, also after somebody has left, and where there is no camera at all', async ({
  browser,
  school,
}) => {
  test.slow(); // three people in one computer
  const come = (username: string) => comes(browser, school, username);
  const [student, teacher, admin] = await Promise.all([come('student'), come('teacher'), come('admin')]);
  await enter(student, 'Join');
  await enter(teacher, 'Start');
  await sees(teacher.page, 2);
  // A page that doesn't come over https knows of no cameras.
  await admin.page.evaluate(() => Object.defineProperty(navigator, 'mediaDevices', { value: undefined }));
  await enter(admin, 'Join');
  // The administrator has no picture of their own, so the two are the student and the teacher;
  // when the student leaves, one remains.
  await sees(admin.page, 2);
  await student.press('Close');
  await student.press('OK');
  await sees(admin.page, 1);
  // The first round switches with a free camera, the second with one that refuses its first
  // request. In both, the teacher must stay visible to the administrator.
  for (const inUse of [false, true]) {
    if (inUse) await teacher.page.evaluate(refuseOnce);
    await teacher.press('Switch');
    // Without the pause the count could be right merely because the picture from before the switch
    // is still running.
    await teacher.page.waitForTimeout(1000);
    await sees(admin.page, 1);
  }
});

test('a room opens as soon as the network is back, which was lost as its script came', async ({ browser, school }) => {
  const student = await comes(browser, school, 'student');
  // The route is set when the list is already open, so it is a script asked for on entering the
  // room that fails.
  await student.page.route('**/*.js', (route) => route.abort());
  // The network may come back only after the failure has happened. If the route were lifted
  // earlier, the script might load at the first try and nothing would be tested.
  const lost = student.page.waitForEvent('requestfailed');
  await enter(student, 'Join');
  await lost;
  await student.page.unroute('**/*.js');
  await sees(student.page, 1);
});

/** A room whose socket and connections only note what they are told. */
function quietRoom({ capture = async () => ({ getTracks: () => [] }) as any } = {}) {
  // `room`, the socket and the connections all write into this one list. `after` empties it in
  // place and returns the same array, so a result must be compared before the next step begins.
  const told: string[] = [];
  const handlers: Record<string, (...args: any[]) => void> = {};
  const line = {
    id: 'me',
    on: (event: string, handler: () => void) => {
      handlers[event] = handler;
    },
    // `join` turns a missing value into an empty text. That is why `user_parameter`, sent with one
    // argument, is noted with a space at its end.
    emit: (event: string, to: unknown, text: unknown) => void told.push([event, to, text].join(' ')),
    connect: () => {},
    disconnect: () => void told.push('disconnect'),
  };
  const connections: any[] = [];
  const connect = () => {
    const name = `connection ${connections.length + 1}`;
    // A description is noted by its `sdp`, anything else as it is: `connection 1 hears offer of
    // a`, but `connection 1 may be reached by street`.
    const note = (what: string) => async (value?: any) => void told.push([name, what, value?.sdp ?? value].join(' '));
    const connection = {
      getSenders: () => [],
      addTransceiver: () => {},
      createOffer: async () => ({ type: 'offer', sdp: 'my offer' }),
      createAnswer: async () => ({ type: 'answer', sdp: 'my answer' }),
      // The local description stays `mine` whatever is set, so an offer and an answer look alike
      // in a noted signal: `{"sdp":"mine"}`.
      setLocalDescription: async () => {},
      localDescription: 'mine',
      setRemoteDescription: note('hears'),
      addIceCandidate: note('may be reached by'),
      close: () => void told.push(`${name} ends`),
    } as any;
    // Connections are numbered from 1 in the order in which they are made, and `lose(2)` finds the
    // second at index 1.
    connections.push(connection);
    return connection;
  };
  const release = () => void told.push('camera off');
  const room = makeRoom({ meeting_id: '7', institute_id: 1, userID: 2 }, { capture, release, connect } as any, () => {
    told.push('socket');
    return line;
  });
  const after = async (what: () => void) => {
    told.length = 0;
    what();
    // A timer runs after the promises that are already settled and what follows from them, so the
    // notes of the room's asynchronous steps are complete when the list is returned.
    await new Promise((done) => setTimeout(done));
    return told;
  };
  const hear = (event: string, ...args: unknown[]) => after(() => handlers[event]!(...args));
  /** The network was silent for too long. */
  const lose = (number: number) =>
    after(() => {
      const connection = connections[number - 1];
      connection.connectionState = 'failed';
      connection.onconnectionstatechange?.();
    });
  // The list begins with another room, which has to be passed over. Numbers and texts are mixed on
  // purpose of the comparison: the room was made with `'7'` and `1`, and the server's list says
  // `7` and `'1'`.
  const enters = (id: string, all: string[], room_id: unknown = 7) =>
    hear('user-joined', id, 0, 0, 0, 0, [
      { room_id: 8, institute_id: 1, userArray: [] },
      { room_id, institute_id: '1', userArray: all.map((socket_id) => ({ socket_id })) },
    ]);
  return { room, told, hear, enters, lose };
}

test('a room knows who is in it, and who calls whom', async () => {
  const { room, hear, enters, lose } = quietRoom();
  await room.open();
  expect(await hear('connect')).toEqual(['create or join 7 1', 'user_parameter [object Object] ']);
  // Who comes is called by those who are there, not by the others who come later.
  expect(await enters('a', ['a', 'me'])).toEqual([]); // both came at the same moment
  expect(await enters('me', ['a', 'me'])).toEqual([]);
  expect(await enters('b', ['a', 'me', 'b'])).toEqual(['signal b {"sdp":"mine"}']);
  expect(await enters('c', ['c'], 9)).toEqual([]);
  // The three are a, b and this device. The arrival of c was told with room 9, which is not this
  // one, and so changes nothing.
  expect(room.current().connectedClients).toBe(3);

  // A way to reach somebody means nothing before the description.
  expect(await hear('signal', 'a', '{"ice":"street"}')).toEqual([]);
  // The order is the rule here: first the description is heard, then the way kept from before is
  // added, and the answer goes out last.
  expect(await hear('signal', 'a', '{"sdp":{"type":"offer","sdp":"offer of a"}}')).toEqual([
    'connection 1 hears offer of a',
    'connection 1 may be reached by street',
    'signal a {"sdp":"mine"}',
  ]);
  // Three signals must leave no trace: a text that can't be read, one sent under this device's own
  // id, and one from somebody who isn't in the room.
  for (const [sender, text] of [
    ['a', 'nonsense'],
    ['me', '{"ice":"x"}'],
    ['stranger', '{"ice":"x"}'],
  ])
    expect(await hear('signal', sender, text)).toEqual([]);

  // Who called calls again when the way is lost; the other waits for that.
  expect(await lose(1)).toEqual([]);
  // Connection 1 answered a's offer and stays quiet when it fails, while connection 2 began with
  // this device's own call. If both sides called, their offers would cross.
  expect(await lose(2)).toEqual(['signal b {"sdp":"mine"}']);

  expect(await hear('user-left', 'b')).toEqual(['connection 2 ends']);
  expect(room.current().connectedClients).toBe(2);
  // After a lost connection everybody is met anew.
  expect(await hear('connect')).toContain('connection 1 ends');
});

test('a room is entered once the camera has answered, and not at all if it was left by then', async () => {
  // The function given to a promise runs at once, so `answer` is already the real one when it is
  // called below; the empty one only satisfies the type.
  let answer = (_stream?: unknown) => {};
  const asked = new Promise<any>((done) => {
    answer = done;
  });
  const { room, told } = quietRoom({ capture: () => asked });
  // `open` is not awaited yet: it hangs on the camera while the room is closed. Afterwards the
  // late stream is let go, and the missing `socket` in the notes shows that no connection was
  // begun.
  const opened = room.open();
  room.closeStream();
  answer({ getTracks: () => [] });
  await opened;
  expect(told).toEqual(['camera off']);
});

test('a demonstration without a server asks nobody', async ({ client, page }) => {
  const asked: string[] = [];
  // The listeners are set before signing in so that nothing escapes them. A web socket has its own
  // event and is therefore noted separately from the requests.
  page.on('websocket', (socket) => asked.push(socket.url()));
  page.on('request', (request) => asked.push(request.url()));
  await client.signIn('teacher');
  await client.openScene('videoRoomDemo', { title: 'Demo', demo: 'VideoRoomAltPortDemoScreen' });
  await page.getByLabel('Enter Room ID').fill('7');
  await client.press('Create');
  await page.waitForTimeout(500);
  expect(asked.filter((address) => address.includes('socket.io'))).toEqual([]);
});

test('each demonstration connects two devices through its own server', async ({ browser, school }) => {
  const demo = `${school.url}demo`;
  const open = async (Name: string, userType: string) => {
    const context = await browser.newContext({ permissions: ['camera', 'microphone'] });
    const client = new Client(await context.newPage(), school);
    // The settings come before the sign-in, and all three addresses lead to the same demonstration
    // server.
    await withSettings(client.page, { server: demo, altServer: demo, lanServer: demo });
    await client.signIn('teacher');
    return { client, bag: { title: 'Demo', userID: 1, Name, userType } };
  };
  const both = [await open('Ann', 'Teacher'), await open('Ben', 'Student')];
  // The numbers are the moving pictures expected on each of the two pages: `Toolbar` shows one,
  // the others show two.
  for (const [name, pictures] of Object.entries({ '': 2, AltPort: 2, Toolbar: 1, Hooks: 2, Lan: 2 })) {
    for (const { client, bag } of both) {
      await client.openScene('videoRoomDemo', { ...bag, demo: `VideoRoom${name}DemoScreen` });
      // The id differs for each demonstration, so no room is shared between two of them: 20, 27,
      // 17, 25 and 23. The length of the name alone would give 7 to both `AltPort` and `Toolbar`.
      await client.page.getByLabel('Enter Room ID').last().fill(`${pictures}${name.length}`);
      await client.press('Create');
      // Ann's picture has to be there before Ben enters, which fixes who is in the room first.
      if (bag.Name === 'Ann') await client.page.locator('video').waitFor();
    }
    for (const { client } of both) await sees(client.page, pictures);
    if (name === 'Lan') await expect(both[0]!.client.page.getByText('Ben')).toBeVisible();
    for (const { client } of both) {
      if (name !== 'Toolbar') await client.press('Click to stop call');
      await client.press('Back');
    }
  }
});
