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
  ['a change that is accepted', done, refused, { success: true }, 0],
  ['a refused change, though a sign-in would work', refused, done, { success: false }, 0],
  ['a change without an answer, after which the sign-in works', lost, done, { success: true }, 1],
  ['a change without an answer, after which the sign-in fails', lost, refused, { success: false, isUnknown: true }, 1],
])('%s', async (_, change, answer, outcome, asked) => {
  const signIn = jest.fn(answer);
  expect(await settleBySignIn('change', change, signIn)).toMatchObject(outcome);
  expect(signIn).toHaveBeenCalledTimes(asked);
});
