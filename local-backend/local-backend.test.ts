import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { type IncomingMessage, request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type LocalBackend, startLocalBackend } from './index.ts';

const MEMBERSHIP = '/administrator/memberships/TSY/004127758';

const running: LocalBackend[] = [];
let backend: LocalBackend;
beforeEach(async () => {
  backend = await start();
});
afterEach(() => Promise.all(running.splice(0).map((started) => started.stop())));

async function start(options?: Parameters<typeof startLocalBackend>[0]) {
  const started = await startLocalBackend(options);
  running.push(started);
  return started;
}

function send(path: string, { json, ...init }: RequestInit & { json?: unknown } = {}, { url } = backend) {
  return fetch(url + path, json === undefined ? init : { method: 'POST', body: JSON.stringify(json), ...init });
}

async function legacy(path: string, form: Record<string, string>, at = backend) {
  const reply = await send(`/legacy/kelo/v2/${path}`, { method: 'POST', body: new URLSearchParams(form) }, at);
  return reply.json();
}

/** The headers of a signed-in member. */
async function signIn(userName = 'naledi', dependantCode = '00', at = backend) {
  const form = { username: userName, password: 'Protea-2027', dependantCode };
  const { response } = await legacy('velt/user/auth', form, at);
  return { authorization: JSON.parse(response).keloToken };
}

test('signs the sample members in, and refuses a wrong password', async () => {
  const { response } = await legacy('user/login', { param1: 'themba@example.co.za', param2: 'Protea-2027' });
  expect(JSON.parse(response)).toMatchObject({ ID: '43', userType: '0', Name: 'Themba', memberNumber: '004127758' });

  const refused = { error: expect.any(String) };
  expect(await legacy('user/login', { param1: 'nobody@example.co.za' })).toEqual(refused);
  expect(await legacy('velt/user/auth', { username: 'naledi', password: 'x', dependantCode: '00' })).toEqual(refused);
});

test('changes the address of one beneficiary only', async () => {
  const headers = await signIn();
  const address = async (code: string) =>
    (await (await send(`${MEMBERSHIP}/beneficiaries/${code}`, { headers })).json()).address[0];
  const before = await address('01');

  const { towns } = await (await send('/administrator/get-towns/suburbs/moreson', { headers })).json();
  const change = {
    id: '004127758',
    identifier: [{ type: { text: 'BeneficiaryNumber' }, value: '00' }],
    address: [{ type: 'physical', line: ['3 Sering Street'], district: towns[0].TownInfo.code, postalCode: '0187' }],
  };
  await send('/administrator/memberships/TSY/update', { headers, json: change });

  expect(await address('00')).toMatchObject({ line: ['3 Sering Street'], district: 'Môreson', postalCode: '0187' });
  expect(await address('01')).toEqual(before);
});

test('refuses a second request for the same treatment, and lists it as a duplicate', async () => {
  const headers = await signIn();
  const treatments = '/administrator/cmservice/treatments';
  const request = {
    dependentCode: '02',
    admissionDate: '2030-02-01',
    clinicalCodes: [{ code: 'K35.8', schema: 'ICD' }],
    providers: [{ practiceNo: '0577001', role: 'PLACE_OF_SERVICE' }],
  };
  const ask = (path = '') => send(treatments + path, { headers, json: request });
  const numbers = await (await ask()).json();
  expect((await ask()).status).toBe(400);
  expect(await (await ask('/duplicates')).json()).toMatchObject([numbers]);

  const found = await send(`${treatments}?membershipNo=004127758&startDate=2020-01-01&endDate=2040-01-01`, { headers });
  expect((await found.json())[0]).toMatchObject({ ...numbers, rfaDescription: 'Acute appendicitis' });
});

test('moves money from the vault to the wallet, but not more than there is', async () => {
  const headers = await signIn();
  const move = async (valueDecimal: number) => {
    const reply = await send(`${MEMBERSHIP}/vault`, { headers, json: { input: [{ valueDecimal }] } });
    return (await reply.json()).Response.status;
  };
  expect([await move(4000), await move(4000)]).toEqual([200, 422]);
  const benefits = await send('/administrator/api/benefitengine/TSY/004127758/00/benefits', { headers });
  expect((await benefits.json())[0]).toMatchObject({ benefit: 'Wallet', availableAmount: { value: 5200 } });
});

test('a booked time is no longer offered, and cannot be reserved again', async () => {
  const headers = await signIn();
  const partner = async (path: string, json?: unknown) => send(`/partner/api/v1/${path}`, { headers, json });
  const monday = new Date(Date.now() + 7 * 86_400_000);
  monday.setDate(monday.getDate() + ((8 - monday.getDay()) % 7));
  const day = monday.toLocaleDateString('sv-SE');
  const free = async () => (await partner(`diary/timeslots?workplaceId=1&bookingReasonId=B1&day=${day}`)).json();

  const [slot, next] = await free();
  const { id } = await (await partner('Reservation/request', slot)).json();
  const booking = await partner(`booking/confirm?reservationId=${id}`, {});
  expect(await booking.json()).toEqual({ status: 'Confirmed' });
  expect((await free())[0]).toEqual(next);
  expect((await partner('Reservation/request', slot)).status).toBe(409);
});

test('refuses tokens of another server, and tokens from before a reset', async () => {
  const other = await start();
  const headers = await signIn('naledi', '00', other);
  const status = async (at: LocalBackend) => (await send(`${MEMBERSHIP}/coverages`, { headers }, at)).status;

  expect([await status(other), await status(backend)]).toEqual([200, 401]);
  await send('/local/reset', { method: 'POST' }, other);
  expect(await status(other)).toBe(401);
});

test('the configuration points to this server and takes patches', async () => {
  const read = async () => (await send('/product/v2/config/app/v1001?os=ios')).json();
  const first = await read();
  expect(first.version).toMatchObject({ android: '1001', ios: '1001', '': '1001' });
  expect(first.veltConfig.veltProdUrl).toBe(`${backend.url}/administrator`);

  // An edition may have another way to sign in.
  await send('/local/config', { json: { ssoConfig: { useSingleSignOn: false }, veltConfig: { authMode: 'soap' } } });
  expect((await read()).strings[0].login_credentials).toContain('naledi, code 00');

  await send('/local/config', { json: { veltConfig: { authMode: 'legacy' }, tagline: null } });
  const patched = await read();
  expect(patched).not.toHaveProperty('tagline');
  expect(patched.veltConfig).toEqual({ ...first.veltConfig, authMode: 'legacy' });
  expect(patched.strings[0].login_credentials).toContain('naledi@example.co.za');
});

test('sends planned replies in order, then the real one, and records every request', async () => {
  const path = '/legacy/kelo/v2/connection';
  await send('/local/replies', {
    json: [
      { method: 'POST', path, status: 503, body: 'Down', times: 1 },
      { path: '/legacy/*/connection', drop: true, times: 1 },
      { path, delay: 50, times: 1 },
    ],
  });
  expect((await send('/local/replies', { json: { path: 'connection', status: 500 } })).status).toBe(400);
  const ask = () => send(`${path}?try=1`, { method: 'POST', body: 'a=b' });

  const refused = await ask();
  expect([refused.status, await refused.text()]).toEqual([503, 'Down']);
  await expect(ask()).rejects.toThrow();
  expect(await (await ask()).json()).toBe('ok');

  const requests = await (await send('/local/requests')).json();
  expect(requests).toHaveLength(3);
  expect(requests[0]).toMatchObject({ method: 'POST', path: `${path}?try=1`, body: 'a=b' });
});

test('holds a reply until it is released, and the next ones no longer', async () => {
  const path = '/legacy/kelo/v2/connection';
  const ask = async () => (await send(path, { method: 'POST' })).json();
  const release = async () => (await send('/local/release', { method: 'POST' })).status;
  await send('/local/replies', { json: { path, hold: true } });
  expect(await release()).toBe(409);
  const answered = jest.fn();
  const held = ask().then(answered);
  while ((await (await send('/local/requests')).json()).length === 0);
  expect(answered).not.toHaveBeenCalled();
  expect(await release()).toBe(204);
  await held;
  expect(await ask()).toBe('ok');
});

test('serves the built app: pages at any address, cached hashed files, nothing outside its folder', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'app-'));
  const script = `/_expo/entry-${'0a'.repeat(16)}.js`;
  await mkdir(join(folder, 'dist/_expo'), { recursive: true });
  await writeFile(join(folder, 'dist/index.html'), 'the app');
  await writeFile(join(folder, 'dist', script), 'run()');
  await writeFile(join(folder, 'secret.txt'), 'secret');
  const site = await start({ app: join(folder, 'dist') });

  const open = async (path: string) => {
    const reply = await send(path, {}, site);
    return [reply.status, reply.headers.get('cache-control'), reply.status === 200 ? await reply.text() : ''];
  };
  expect(await open('/claims-page?year=2026')).toEqual([200, 'no-cache', 'the app']);
  expect(await open(script)).toEqual([200, expect.stringContaining('immutable'), 'run()']);
  expect(await open('/%2e%2e%2fsecret.txt')).toEqual([404, 'no-store', '']);
  expect(await open('/partner/unknown')).toEqual([404, 'no-store', '']);

  await rm(folder, { recursive: true });
});

test('the chat replies to each message in order, even to a long one', async () => {
  const socket = new WebSocket(`${backend.url}/ws`);
  const questions = ['Zoë', 'x'.repeat(60_000), 'attachment'];
  const heard: string[] = [];
  socket.onopen = () => {
    for (const Question of questions) socket.send(JSON.stringify({ Action: 'Question', Question }));
  };
  socket.onmessage = ({ data }) => {
    heard.push(JSON.parse(data).Message);
    if (heard.length === questions.length) socket.close(1000, 'bye');
  };
  const closed = await new Promise<CloseEvent>((resolve) => {
    socket.onclose = resolve;
  });
  const thanks = 'Thank you, we look into it.';
  expect([heard, closed.code, closed.reason]).toEqual([[thanks, thanks, expect.stringContaining('<a')], 1000, 'bye']);
});

/** The status of a reply; 0 when the connection is closed. */
const knock = (path: string, headers: Record<string, string>) =>
  new Promise((resolve) => {
    const taken = ({ statusCode }: IncomingMessage) => resolve(statusCode);
    const call = request(backend.url + path, { headers }, taken);
    call
      .on('upgrade', taken)
      .on('error', () => resolve(0))
      .end();
  });
const asSocket = {
  connection: 'Upgrade',
  upgrade: 'websocket',
  'sec-websocket-version': '13',
  'sec-websocket-key': 'AAAAAAAAAAAAAAAAAAAAAA==',
};

test.each([
  ['a page of the app', (own: string) => ({ origin: own }), [200, 200, 101]],
  ['no page', () => ({}), [200, 200, 101]],
  ['a foreign site', () => ({ origin: 'https://evil.example' }), [200, 403, 0]],
  ['an embedded page', () => ({ origin: 'null' }), [200, 403, 0]],
  ['a site that resolves to us', () => ({ host: 'evil.example', origin: 'http://evil.example' }), [403, 403, 0]],
])('checks requests of %s', async (_, from, expected) => {
  const headers = from(backend.url);
  const asked = [knock('/chat/sample.png', headers), knock('/local/requests', headers)];
  expect(await Promise.all([...asked, knock('/ws', { ...asSocket, ...headers })])).toEqual(expected);
});

test('an unreadable chat message closes only that socket', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const socket = new WebSocket(`${backend.url}/ws`);
  socket.onopen = () => socket.send('x');
  await new Promise((resolve) => {
    socket.onclose = resolve;
  });
  expect((await send('/local/requests')).status).toBe(200);
});

test('rejects with EADDRINUSE when the port is taken', async () => {
  await expect(startLocalBackend({ port: Number(new URL(backend.url).port) })).rejects.toMatchObject({
    code: 'EADDRINUSE',
  });
});
