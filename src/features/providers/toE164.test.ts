import { toE164 } from './toE164';

test.each([
  ['012 000 1000', '+27120001000'],
  ['(027) 120-0000', '+27271200000'],
  ['+27 (0)12 000 1000', '+27120001000'],
  ['0027 12 000 1000', '+27120001000'],
  ['27120001000', '+27120001000'],
  ['+266 2231 2345', '+26622312345'],
  ['+44 (0)20 7946 0000', '+442079460000'],
  // Not a complete number: dialled as the practice has written it.
  ['10177', null],
  ['012 000 1000 / 1001', null],
  ['+27 12 000', null],
  ['ask at the desk', null],
])('%s is dialled as %s', (number, whole) => {
  expect(toE164(number)).toBe(whole);
});
