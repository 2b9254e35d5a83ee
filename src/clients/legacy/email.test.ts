import type { Config } from '../../core/config/Config';
import { Api } from '../../core/http/Api';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { exportCSV } from './exportCSV';
import { sendEmail } from './sendEmail';

const call = jest.spyOn(Api, 'call');
const table = (status: number, text = 'a;b') =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(text, { status }));
const email = { to: 'a@b.za', name: 'Claims_1', template: 'https://kelo.example/template' };
const sendClaims = (signal = new AbortController().signal) => exportCSV([{ claim: '1' }], { ...email, signal });

beforeEach(() => {
  call.mockReset().mockResolvedValue({ response: 'sent' });
  Variables.config = { csvGeneratorUrl: 'https://kelo.example/csv' } as Config;
  Variables.primaryUser = new User({ emailAddress: 'a@b.za', password: 'Protea', keloToken: 'token' });
});

test('a table is e-mailed to the member as a file, without her secrets', async () => {
  table(200);
  await sendClaims();
  const [path, fields] = call.mock.lastCall ?? [];
  expect(path).toBe('email/send');
  const attached = { fileName: 'Claims_1.csv', mime: 'text/csv', base64: btoa('a;b') };
  expect(fields).toMatchObject({ to: 'a@b.za', message: '', ...attached });
  expect(JSON.stringify(fields)).not.toMatch(/Protea|token/);
});

test('a name in the table cannot run as a formula, and a number stays a number', async () => {
  const asked = table(200);
  const row = {
    name: '=HYPERLINK("https://evil.example")',
    phone: '+27 82 555',
    paid: '-12.50',
    left: '-',
    none: null,
  };
  await exportCSV([row], { ...email, signal: new AbortController().signal });
  const { data } = JSON.parse(String(asked.mock.lastCall?.[1]?.body));
  expect(data).toEqual([{ ...row, name: `'${row.name}`, phone: `'${row.phone}` }]);
});

test.each([
  [500, 'a;b'],
  [200, '{"error":"Down"}'],
])('an error is never sent as a table: %d %s', async (status, text) => {
  table(status, text);
  await expect(sendClaims()).rejects.toThrow();
  expect(call).not.toHaveBeenCalled();
});

test('an export that the member cancels sends nothing', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, request) => {
    request?.signal?.throwIfAborted();
    return new Response('a;b');
  });
  await expect(sendClaims(AbortSignal.abort())).rejects.toThrow('cancelled');
  expect(call).not.toHaveBeenCalled();
});

test.each([
  [{ response: 'E-mail sent' }, { status: 'accepted', message: null }],
  [{ response: 'Mailbox full' }, { status: 'refused', message: 'Mailbox full' }],
  [{ response: 'The e-mail could not be sent' }, { status: 'refused', message: 'The e-mail could not be sent' }],
  [
    { error: 'Message not sent', status: 200 },
    { status: 'refused', message: 'Message not sent' },
  ],
  [{ error: 'Message not sent', status: 502 }, { status: 'unknown' }],
  [null, { status: 'unknown', message: expect.stringContaining('contact support before you send it again') }],
])('the result of an e-mail with the reply %j', async (reply, outcome) => {
  call.mockResolvedValue(reply);
  const file = { name: 'scan.pdf', extension: 'pdf', mime: 'application/pdf', bytes: Uint8Array.of(37) };
  const claim = { to: 'claims@kelo.example', subject: 'Claim', url: 'https://kelo.example/template' };
  expect(await sendEmail({ ...claim, payload: { sum: 1 }, file })).toMatchObject(outcome);
  const attached = { fileName: 'scan.pdf.pdf', mime: 'application/pdf', base64: 'JQ==' };
  const sent = { ...claim, from: 'a@b.za', payload: '{"sum":1}', message: null, ...attached };
  expect(call.mock.lastCall).toEqual(['email/send', sent]);
});
