import { getParams, stringToBase64 } from '../../core/utils';
import { formatBotData } from './formatBotData';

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
  ['no question with two answers', [said('pain', 3), said('pain', 4), said('age', 70)], undefined, { age: 70 }],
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

test('questions keep the order in which they were answered, even if their names are digits', () => {
  const answers = [said('pain', 3), said('10', 'May'), said('2', null)];
  expect(formatBotData(stringToBase64(JSON.stringify(answers)))).toBe('{"pain":3,"10":"May","2":null}');
});

test('a "+" that a link has turned into a blank is restored', () => {
  const base64 = stringToBase64('[{"key":"~~>","value":"~~>"}]');
  expect(base64).toContain('+');
  expect(JSON.parse(formatBotData(getParams(`bot?data=${base64}`).data ?? ''))).toEqual({ '~~>': '~~>' });
});
