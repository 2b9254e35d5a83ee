import { User } from './models/User';
import { forMember, memberChanges, people } from './session';

test.each([
  ['the member who waits', [new User()], false, ['a place', 'no place']],
  ['nobody once she has gone', [new User()], true, []],
  ['whoever comes, where nobody was signed in', [], true, ['a place', 'no place']],
])('an answer is for %s', async (_, signedIn, leaves, expected) => {
  people.setValue(signedIn);
  const heard: string[] = [];
  const hear = (answer: string) => void heard.push(answer);
  const answer = Promise.withResolvers<void>();
  void forMember(() => answer.promise.then(() => 'a place')).then(hear);
  void forMember(() => answer.promise.then(() => Promise.reject('no place'))).catch(hear);
  if (leaves) memberChanges();
  answer.resolve();
  await new Promise(setImmediate);
  expect(heard).toEqual(expected);
});
