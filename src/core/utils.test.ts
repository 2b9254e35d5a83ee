import { formatBotData } from './formatBotData';
import { decodeBase64, getParams, removeNullValues, stringToBase64, toSentenceCase } from './utils';

test('names are worded for reading, with their inner blanks', () => {
  expect(toSentenceCase('  DU   plessis ')).toBe('Du   Plessis');
});

test('a body loses its null values at any depth, except within a list of lists', () => {
  const body = { a: null, b: { c: null, d: 0 }, e: [null, { f: null }, [null]], g: '' };
  expect(removeNullValues(body)).toEqual({ b: { d: 0 }, e: [{}, [null]], g: '' });
});

test.each(['', 'a', 'Zoë?', 'ÿ>>>'])('"%s" is read back from base64, also from the kind in addresses', (text) => {
  const base64 = stringToBase64(text);
  const inAddresses = base64.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
  expect([decodeBase64(base64), decodeBase64(inAddresses)]).toEqual([text, text]);
});

test.each([
  ['abcde', 'Illegal base64url string!"'],
  ['%%%%', undefined],
  ['/w==', undefined],
])('%s is refused as base64 of a text', (base64, reason) => {
  expect(() => decodeBase64(base64)).toThrow(reason);
});

test.each([
  ['bot?a=1&b=x%20y&a=2#end?c=3', { a: '1', b: 'x y' }],
  ['/claims-page', {}],
])('the parameters of %s', (link, params) => {
  expect(getParams(link)).toEqual(params);
});

type Answer = { key?: string | null; text?: string; value?: unknown };
const said = (key: string, value: unknown): Answer => ({ key, value });
const schema = { rating: ['result', 'rating', 'anyComment'] };

test.each<[string, Answer[], object | undefined, unknown]>([
  [
    'single answers, under their key or else their text',
    [said('pain', 3), { key: null, text: 'Since when?', value: 'May' }, { value: 'nameless' }],
    undefined,
    { pain: 3, 'Since when?': 'May' },
  ],
  ['no question that was answered twice', [said('pain', 3), said('pain', 4), said('age', 70)], undefined, { age: 70 }],
  [
    'a row for each answer to the first question of a group',
    [said('result', 'ok'), said('rating', 5), said('result', 'ok'), said('rating', 1), said('anyComment', 'Late')],
    schema,
    {
      rating: [
        { result: 'ok', rating: 5, anyComment: 'Late' },
        { result: 'ok', rating: 1 },
      ],
    },
  ],
])("the bot's answers become %s", (_, answers, groups, expected) => {
  const base64 = stringToBase64(JSON.stringify(answers));
  expect(JSON.parse(formatBotData(base64, { schema: groups as typeof schema }))).toEqual(expected);
});

test('a "+" that became a blank on its way through a link is put back', () => {
  const base64 = stringToBase64('[{"key":"~~>","value":"~~>"}]');
  expect(base64).toContain('+');
  expect(JSON.parse(formatBotData(getParams(`bot?data=${base64}`).data ?? ''))).toEqual({ '~~>': '~~>' });
});
