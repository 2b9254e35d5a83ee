import { splitWords } from './Header';

test.each([
  ['Your health score', 2, ['Your', 'health score']],
  ['Your health score', 1, ['Your health', 'score']],
  ['Score', 1, ['', 'Score']],
  ['Health score', 3, ['', 'Health score']],
  ['My services', 0, ['My services', '']],
])('%j with %d words set off', (text, trailingWords, groups) => {
  expect(splitWords(text, trailingWords)).toEqual(groups);
});
