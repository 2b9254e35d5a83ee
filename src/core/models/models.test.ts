import { file } from './FileDetails';

test('a file is stored as base64 in a record, and is read back unchanged', () => {
  const details = { name: 'Scan.PDF', extension: 'PDF', mime: 'application/pdf', bytes: Uint8Array.of(0, 255, 62) };
  const written = file.write(details);
  expect(Object.entries(written as object)).toEqual([
    ['mime', 'application/pdf'],
    ['extension', 'PDF'],
    ['name', 'Scan.PDF'],
    ['size', '3'],
    ['base64String', 'AP8+'],
  ]);
  expect(file.read(written, 'file')).toEqual(details);
});
