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
  ['a change that is taken', done, refused, { success: true }, 0],
  ['a refused one, though the old details let in', refused, done, { success: false }, 0],
  ['one without an answer, whose details let in', lost, done, { success: true }, 1],
  ['one without an answer, whose details do not', lost, refused, { success: false, isUnknown: true }, 1],
])('%s', async (_, change, answer, outcome, asked) => {
  const signIn = jest.fn(answer);
  expect(await settleBySignIn('change', change, signIn)).toMatchObject(outcome);
  expect(signIn).toHaveBeenCalledTimes(asked);
});
