import { recordsFromJson } from '../records';
import { Document } from './Document';
import { file } from './FileDetails';
import { KeloQuestionnaire } from './KeloQuestionnaire';
import { Rating } from './Rating';

test('a file is kept as text within a record, and comes back with its contents', () => {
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

test('the document library and the questionnaire list are read as they come, with gaps', () => {
  const documents = '[{"title":"Brochure","response_code":200,"document_summary":"All plans"}]';
  expect(recordsFromJson(Document, documents)).toMatchObject([{ document_summary: 'All plans', pdf: null }]);
  expect(recordsFromJson(KeloQuestionnaire, '[{"title":"Sleep"}]')).toMatchObject([{ title: 'Sleep', id: null }]);
  expect(() => recordsFromJson(KeloQuestionnaire, '[{"id":"12"}]')).toThrow('[0].id');
});

test('a rating goes out with all its keys', () => {
  const { rating, comment, ...rest } = new Rating({ rating: '5' }).toMap();
  expect([rating, comment, Object.keys(rest)]).toEqual([
    '5',
    null,
    ['ratingReferenceId', 'scheme', 'timestamp', 'ratingType', 'rater'],
  ]);
});
