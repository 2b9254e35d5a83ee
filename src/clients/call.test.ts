import { addressAbout, addressUnder } from './call';

test.each([
  ['a missing number', addressUnder('https://scheme.example', 'members', null)],
  ['a part that leads elsewhere', addressUnder('https://scheme.example', 'members', '..')],
  ['a person who is not named', addressAbout('https://scheme.example/record', { day: '2026-03-05', email: null })],
  ['a name that is empty', addressAbout('https://scheme.example/record', { email: '' })],
])("with %s there is no address: the reply might be another person's record", (_, address) => {
  expect(address).toBeNull();
});
