import type { Config } from '../../core/config/Config';
import { Api } from '../../core/http/Api';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { exportCSV } from './exportCSV';
import { sendEmail } from './sendEmail';

const call = jest.spyOn(Api, 'call');
const table = (status: number) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('a;b', { status }));
const sendClaims = () => exportCSV([{ claim: '1' }], 'Claims_1', 'https://kelo.example/template');

beforeEach(() => {
  call.mockReset().mockResolvedValue({ response: 'sent' });
  Variables.config = { csvGeneratorUrl: 'https://kelo.example/csv' } as Config;
  Variables.primaryUser = new User({ emailAddress: 'a@b.za', password: 'Protea', keloToken: 'token' });
});

test('a table goes to the member as a file, without their secrets', async () => {
  table(200);
  await sendClaims();
  const [path, fields] = call.mock.lastCall ?? [];
  expect(path).toBe('email/send');
  expect(fields).toMatchObject({ to: 'a@b.za', fileName: 'Claims_1.csv', mime: 'text/csv', base64: btoa('a;b') });
  expect(JSON.stringify(fields)).not.toMatch(/Protea|token/);
});

test('an error page is never sent as a table', async () => {
  table(500);
  await expect(sendClaims()).rejects.toThrow();
  expect(call).not.toHaveBeenCalled();
});

test('a table that did not go out is a failure', async () => {
  table(200);
  call.mockResolvedValue({ response: 'Mailbox full' });
  await expect(sendClaims()).rejects.toThrow();
});

test.each([
  [{ response: 'E-mail sent' }, { success: true, message: null }],
  [{ response: 'Mailbox full' }, { success: false, message: 'Mailbox full' }],
  [{ response: 'The e-mail could not be sent' }, { success: false, message: 'The e-mail could not be sent' }],
  [
    { error: 'Message not sent', status: 200 },
    { success: false, message: 'Message not sent' },
  ],
  [{ error: 'Message not sent', status: 502 }, { isUnknown: true }],
  [null, { isUnknown: true, message: expect.stringContaining('contact support before you send it again') }],
])('an e-mail that is answered with %j', async (reply, outcome) => {
  call.mockResolvedValue(reply);
  const file = { name: 'scan.pdf', extension: 'pdf', bytes: new Uint8Array() };
  expect(await sendEmail({ to: 'a@b.za', subject: 'Claim', url: null, payload: {}, file })).toMatchObject(outcome);
  expect(call.mock.lastCall?.[1]).toMatchObject({ fileName: 'scan.pdf.pdf' });
});
