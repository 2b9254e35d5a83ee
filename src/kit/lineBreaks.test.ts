import { breakEmails, joinValues } from './lineBreaks';

test.each([
  ['Tablets 500_mg at 08:00, until 8_March', 'a dose and a day'],
  ['Amo, 13_Jan_2027 at 11:30, 8 Heron Road', 'a whole date, but no address'],
  ['Weight must be between 20 and 300_kg', 'only the number before the unit'],
  ['Call 012_000_1000 or 0820000000', 'a phone number'],
  ['Card 5100_0000_0000 1234', 'no more than fits on a line'],
])('%s: keeps together %s', (text) => {
  expect(joinValues(text.replaceAll('_', ' '))).toBe(text.replaceAll('_', '\u00A0'));
});

test('an e-mail address breaks before its site, not within a word, and only if a line may be too short', () => {
  const text = 'Sent to naledi.mokwena@example.co.za.';
  expect(breakEmails(text, 2).split('\u200B')).toEqual(['Sent to naledi.', 'mokwena@', 'example.co.za.']);
  expect(breakEmails(text, 1)).toBe(text);
});
