import { isOlder } from './AppSec';

test.each([
  ['2.3.1+45', '2.3.1.45', false],
  ['2.3.1+45', '2.3.1.46', true],
  ['2.10.0+1', '2.9.0.45', false],
  ['2.9.0+45', '2.10.0.1', true],
  ['2.3.1+45', '2.4.0', false],
  ['2.3.1+45', '2.3.1.45.1', true],
])('the app %s against the minimum %s is too old: %s', (version, minimum, old) => {
  expect(isOlder(version, minimum)).toBe(old);
});
