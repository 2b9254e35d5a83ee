import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { messageForReason } from '../../core/http/errorMessage';
import { CallFailure } from '../../core/http/http';
import { Refusal } from '../../core/http/Refusal';
import { getString, Variables } from '../../core/Variables';
import { AlertPage } from './AlertPage';
import { showError } from './showError';

const told = jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
Variables.config = Config.fromMap(edition);
const { tryAgainContactSupport, noConnection } = getString();

test.each([
  ['a cancelled request', new CallFailure('cancelled'), [], false],
  ['no connection', new CallFailure('no connection'), [noConnection, messageForReason('no connection')], false],
  ['a server that is down', new CallFailure('refused', { cause: 502 }), ['Sign in', tryAgainContactSupport], false],
  ['an unreadable answer', new CallFailure('unreadable'), ['Sign in', tryAgainContactSupport], false],
  ['a refusal', new Refusal('Wrong PIN'), ['Sign in', 'Wrong PIN'], true],
  ['a refusal without a reason', new CallFailure('refused', { cause: 400 }), ['Sign in', 'Check it'], true],
  ['a refusal with a stack trace', new Refusal('NullPointerException at Sign.java:7'), ['Sign in', 'Check it'], true],
  ['a refusal with HTML', new Refusal('<h1>Forbidden</h1>'), ['Sign in', 'Check it'], true],
])('%s', async (_, failure, words, hasRefused) => {
  told.mockClear();
  expect(await showError(failure, { title: 'Sign in', refusal: 'Check it' })).toBe(hasRefused);
  expect((told.mock.lastCall ?? []).slice(0, 2)).toEqual(words);
});
