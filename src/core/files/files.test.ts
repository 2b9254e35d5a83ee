import { User } from '../models/User';
import { files } from '../platform/files';
import { pickers } from '../platform/pickers';
import { safeFileName } from '../platform/safeFileName';
import { notifyMemberChange } from '../session';
import { stringToBase64 } from '../utils';
import { Variables } from '../Variables';
import { fileToBase64, pdfFromBase64 } from './base64';
import { mimeOfBytes } from './mimeTypes';
import { openFileExplorer } from './openFileExplorer';

const bytes = new TextEncoder().encode('%PDF-1.7');

test.each([
  ['Statement 2024/25.pdf', 'Statement 2024_25.pdf'],
  ['../../stolen\\here.pdf', '_._.._stolen_here.pdf'],
  ['.hidden', '_hidden'],
  ['two\nlines\u0000', 'two_lines_'],
  ['Zoë, 50 % (1).pdf', 'Zoë, 50 % (1).pdf'],
])('the file name %j is stored as %j', (name, safe) => {
  expect(safeFileName(name)).toBe(safe);
});

test.each([
  ['Invoice 1.2.PDF', 'PDF', 'application/pdf'],
  ['scan.jpeg', 'jpeg', 'image/jpeg'],
  ['invoice', 'invoice', null],
])('a picked %s has the extension %s and the type %s', async (name, extension, mime) => {
  jest.spyOn(pickers, 'documents').mockResolvedValue([await files.write(name, bytes)]);
  expect(await openFileExplorer()).toEqual({ name, extension, mime, bytes });
});

test('returns null when nothing is picked', async () => {
  jest.spyOn(pickers, 'documents').mockResolvedValue([]);
  expect(await openFileExplorer()).toBeNull();
});

test('a document that one member picks never reaches the next member', async () => {
  jest.spyOn(pickers, 'documents').mockImplementation(async () => {
    notifyMemberChange();
    return [await files.write('invoice.pdf', bytes)];
  });
  Variables.primaryUser = new User({ id: 42 });
  const attach = jest.fn();
  void openFileExplorer().then(attach);
  await new Promise(setImmediate);
  expect(attach).not.toHaveBeenCalled();
});

test('a picture becomes a data URL or plain base64; a file of unknown type only plain base64', async () => {
  const picture = await files.write('me.JPG', bytes);
  const unknown = await files.write('me', bytes);
  expect(await fileToBase64(picture)).toBe('data:image/jpeg;base64,JVBERi0xLjc=');
  expect(await fileToBase64(unknown, { withMime: false })).toBe('JVBERi0xLjc=');
  await expect(fileToBase64(unknown)).rejects.toThrow();
});

test('a report is decoded from base64, once or twice', () => {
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
])('contents that begin with %j have the type %s', (start, type) => {
  expect(mimeOfBytes(Uint8Array.from(start, (character) => character.charCodeAt(0)))).toBe(type);
});
