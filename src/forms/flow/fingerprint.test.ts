import { User } from '../../core/models/User';
import { PickedFile } from '../blocks/PickedFile';
import { fingerprint } from './fingerprint';

const letter = (content: number, path: string | null = null) =>
  new PickedFile('letter.pdf', Uint8Array.of(1, content), path);

function followed(fields: ConstructorParameters<typeof User>[0]): User {
  const user = new User(fields);
  user.listen(() => {});
  return user;
}

test.each<[string, unknown, unknown, boolean]>([
  ['answers in another order', { who: 'Amo', when: 1 }, { when: 1, who: 'Amo' }, true],
  ['people in another order', [{ name: 'Amo' }, { name: 'Themba' }], [{ name: 'Themba' }, { name: 'Amo' }], true],
  ['nothing and an empty answer', { who: 'Amo', notes: '' }, { who: 'Amo' }, true],
  ['one document from two places', letter(2, 'cache/1'), letter(2, 'cache/2'), true],
  ['a person whom a page follows', followed({ firstName: 'Amo' }), new User({ firstName: 'Amo' }), true],
  ['two documents with one name', letter(2), letter(3), false],
  ['two accounts that differ in one digit', new Uint8Array(20_000), new Uint8Array(20_000).fill(1, 7, 8), false],
  ['yes and no', { isGranted: true }, { isGranted: false }, false],
  ['two passwords', { password: 'Karoo' }, { password: 'karoo' }, false],
])('%s', (_, one, other, isSame) => {
  expect(fingerprint(one) === fingerprint(other)).toBe(isSame);
});

test.each([new Date(), new Map(), new Set()])('refuses %p, which it could not tell from another one', (value) => {
  expect(() => fingerprint({ value })).toThrow();
});
