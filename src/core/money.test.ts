import { money, withUnit } from './money';
import { Variables } from './Variables';

Variables.config = { currencySymbol: 'R' } as typeof Variables.config;
const plain = (text: string | null) => text?.replaceAll('\u00A0', ' ') ?? null;

test.each([
  [0, 'R 0'],
  [300, 'R 300'],
  [428.1, 'R 428.10'],
  ['1250.5', 'R 1 250.50'],
  [0.1 + 0.2, 'R 0.30'],
  [1234567.996, 'R 1 234 568'],
  [-1200, '-R 1 200'],
  [1e-14, 'R 0'],
  ['see letter', 'R see letter'],
  ['', null],
  [null, null],
  [undefined, null],
])('%p reads "%s"', (amount, text) => {
  expect(plain(money(amount))).toBe(text);
});

test('an amount in rand is formatted as money, any other keeps its unit', () => {
  expect([withUnit(3850, 'rand'), withUnit(2, 'visits')].map(plain)).toEqual(['R 3 850', '2 visits']);
});
