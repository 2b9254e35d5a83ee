import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { Variables } from '../../core/Variables';
import { settleBySignIn } from './settleBySignIn';

Variables.config = Config.fromMap(appConfig);

const [done, refused, lost] = [
  async () => {},
  () => Promise.reject(new CallFailure('refused')),
  () => Promise.reject(new CallFailure('timed out')),
];

test.each([
  ['a change that is accepted', done, refused, { status: 'accepted' }, 0],
  ['a refused change, though a sign-in would work', refused, done, { status: 'refused' }, 0],
  ['a change without an answer, after which the sign-in works', lost, done, { status: 'accepted' }, 1],
  ['a change without an answer, after which the sign-in fails', lost, refused, { status: 'unknown' }, 1],
])('%s', async (_, change, answer, outcome, asked) => {
  const signIn = jest.fn(answer);
  expect(await settleBySignIn('change_email_address', change, signIn)).toMatchObject(outcome);
  expect(signIn).toHaveBeenCalledTimes(asked);
});
