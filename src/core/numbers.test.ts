import { parseNumber } from './numbers';

test.each([
  ['24.3', 24.3],
  [' -7 ', -7],
  ['.5', 0.5],
  ['0', 0],
  ['', null],
  [' ', null],
  ['7,5', null],
  ['120/80', null],
  ['1.2.3', null],
  ['1e3', null],
  ['NaN', null],
])('"%s" is the number %p', (text, number) => {
  expect(parseNumber(text)).toBe(number);
});
