import { User } from './models/User';
import { forMember, notifyMemberChange, people } from './session';

test.each([
  ['reaches the signed-in member', [new User()], false, ['a place', 'no place']],
  ['never comes after she has signed out', [new User()], true, []],
  ['comes after a sign-in if no one was signed in before', [], true, ['a place', 'no place']],
])('an answer %s', async (_, signedIn, leaves, expected) => {
  people.setValue(signedIn);
  const heard: string[] = [];
  const hear = (answer: string) => void heard.push(answer);
  const answer = Promise.withResolvers<void>();
  void forMember(() => answer.promise.then(() => 'a place')).then(hear);
  void forMember(() => answer.promise.then(() => Promise.reject('no place'))).catch(hear);
  if (leaves) notifyMemberChange();
  answer.resolve();
  await new Promise(setImmediate);
  expect(heard).toEqual(expected);
});
