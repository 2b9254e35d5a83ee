import {
  decodeBase64,
  getParams,
  matchesSearch,
  removeNullValues,
  stringToBase64,
  toInitials,
  toName,
  toSentenceCase,
} from './utils';

test.each([
  ['  DU   plessis ', 'Du   Plessis', 'Dp'],
  ['😀 ÉLODIE', '😀 Élodie', '😀É'],
])('"%s" becomes "%s", with the initials "%s"', (words, name, initials) => {
  expect([toSentenceCase(words), toInitials(words)]).toEqual([name, initials]);
});

test('both halves of a double name begin with a capital letter', () => {
  expect(['ANNE-MARIE NEL', 'Anne-Marie'].map(toName)).toEqual(['Anne-Marie Nel', 'Anne-Marie']);
});

test.each([
  ['NEL', true],
  ['', true],
  ['nel zoe', false],
])('a search for "%s" finds a doctor with a name and no address: %s', (wanted, isFound) => {
  expect(matchesSearch(wanted, null, 'Zoe Nel')).toBe(isFound);
});

test('a body loses its null values at any depth, except within a list of lists', () => {
  const body = { a: null, b: { c: null, d: 0 }, e: [null, { f: null }, [null]], g: '' };
  expect(removeNullValues(body)).toEqual({ b: { d: 0 }, e: [{}, [null]], g: '' });
});

test.each(['', 'a', 'Zoë?', 'ÿ>>>'])('"%s" is read back from standard and URL-safe base64', (text) => {
  const base64 = stringToBase64(text);
  const inAddresses = base64.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
  expect([decodeBase64(base64), decodeBase64(inAddresses)]).toEqual([text, text]);
});

test.each([
  ['abcde', 'Illegal base64url string!"'],
  ['%%%%', undefined],
  ['/w==', undefined],
])('%s is not the base64 of a text', (base64, reason) => {
  expect(() => decodeBase64(base64)).toThrow(reason);
});

test.each([
  ['bot?a=1&b=x%20y&a=2#end?c=3', { a: '1', b: 'x y' }],
  ['/claims-page', {}],
])('the parameters of %s', (link, params) => {
  expect(getParams(link)).toEqual(params);
});
