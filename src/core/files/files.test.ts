import type { Config } from '../config/Config';
import { User } from '../models/User';
import { files } from '../platform/files';
import { nameOnDisk } from '../platform/nameOnDisk';
import { pickers } from '../platform/pickers';
import { postEmail } from '../slots';
import { stringToBase64 } from '../utils';
import { Variables } from '../Variables';
import { fileToBase64, pdfFromBase64 } from './base64';
import { exportCSV } from './exportCSV';
import { mimeOfBytes } from './mimeTypes';
import { openFileExplorer } from './openFileExplorer';

const bytes = new TextEncoder().encode('%PDF-1.7');

test.each([
  ['Statement 2024/25.pdf', 'Statement 2024_25.pdf'],
  ['../../stolen\\here.pdf', '_._.._stolen_here.pdf'],
  ['.hidden', '_hidden'],
  ['two\nlines\u0000', 'two_lines_'],
  ['Zoë, 50 % (1).pdf', 'Zoë, 50 % (1).pdf'],
])('%j lies on the phone as %j', (name, safe) => {
  expect(nameOnDisk(name)).toBe(safe);
});

test.each([
  ['Invoice 1.2.PDF', 'PDF', 'application/pdf'],
  ['scan.jpeg', 'jpeg', 'image/jpeg'],
  ['invoice', 'invoice', null],
])('a picked %s', async (name, extension, mime) => {
  jest.spyOn(pickers, 'documents').mockResolvedValue([await files.write(name, bytes)]);
  expect(await openFileExplorer()).toEqual({ name, extension, mime, bytes });
});

test('picking nothing is no file', async () => {
  jest.spyOn(pickers, 'documents').mockResolvedValue([]);
  expect(await openFileExplorer()).toBeNull();
});

test('a picture goes out as a data address or bare; a file of unknown type only bare', async () => {
  const picture = await files.write('me.JPG', bytes);
  const unknown = await files.write('me', bytes);
  expect(await fileToBase64(picture)).toBe('data:image/jpeg;base64,JVBERi0xLjc=');
  expect(await fileToBase64(unknown, { withMime: false })).toBe('JVBERi0xLjc=');
  await expect(fileToBase64(unknown)).rejects.toThrow();
});

test('a report comes in base64, mostly in base64 once more', () => {
  const once = stringToBase64('%PDF-1.7');
  expect(pdfFromBase64('Report', stringToBase64(once))).toEqual({ name: 'Report.pdf', extension: 'pdf', bytes });
  expect(pdfFromBase64('Report', once, { multiBase64: false }).bytes).toEqual(bytes);
  expect(() => pdfFromBase64('Report', 'no base64!')).toThrow();
});

test.each([
  ['%PDF-1.7', 'application/pdf'],
  ['\xff\xd8\xff\xe0', 'image/jpeg'],
  ['\x89PNG\r\n\x1a\n', 'image/png'],
  ['RIFF\n\x00\x00\x00WEBPVP8', 'image/webp'],
  ['<html>', null],
])('contents that begin with %j', (start, type) => {
  expect(mimeOfBytes(Uint8Array.from(start, (character) => character.charCodeAt(0)))).toBe(type);
});

describe('a table sent as CSV', () => {
  const send = jest.fn();
  const reply = (status: number) =>
    jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('a;b', { status }));
  const sendClaims = () => exportCSV([{ claim: '1' }], 'Claims_1', 'https://kelo.example/template');

  beforeEach(() => {
    send.mockReset().mockResolvedValue(null);
    postEmail.fill(send);
    Variables.config = { csvGeneratorUrl: 'https://kelo.example/csv' } as Config;
    Variables.primaryUser = new User({ emailAddress: 'a@b.za', password: 'Protea', keloToken: 'token' });
  });

  test('goes to the member, without their secrets', async () => {
    reply(200);
    await sendClaims();
    const [email] = send.mock.lastCall;
    expect(email).toMatchObject({
      recipient: 'a@b.za',
      subject: 'Claims_1',
      file: { name: 'Claims_1', extension: 'csv', mime: 'text/csv', bytes: new TextEncoder().encode('a;b') },
    });
    expect(JSON.stringify(email)).not.toMatch(/Protea|token/);
  });

  test('an error page is never sent', async () => {
    reply(500);
    await expect(sendClaims()).rejects.toThrow();
    expect(send).not.toHaveBeenCalled();
  });

  test('a refused e-mail is a failure', async () => {
    reply(200);
    send.mockResolvedValue('Mailbox full');
    await expect(sendClaims()).rejects.toThrow();
  });
});
