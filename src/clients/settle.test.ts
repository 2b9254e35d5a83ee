import edition from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { CallFailure } from '../core/http/http';
import { onInvalidate } from '../core/invalidate';
import { accepted, type Result } from '../core/models/Result';
import { Variables } from '../core/Variables';
import { settle } from './settle';

Variables.config = Config.fromMap(edition);

const clear = jest.fn();
onInvalidate(clear);

const failing = (failure: Error) => () => Promise.reject<Result>(failure);

test('an accepted change empties the caches', async () => {
  clear.mockClear();
  expect(await settle('send_email', async () => accepted)).toBe(accepted);
  expect(clear).toHaveBeenCalledTimes(1);
});

test.each<[string, () => Promise<Result>, boolean]>([
  ['that failed before it was sent', () => JSON.parse(''), false],
  ['that was refused', failing(new CallFailure('refused', { cause: 400 })), false],
  ['that was cancelled before it was sent', failing(new CallFailure('cancelled')), false],
  ['that was not answered in time', failing(new CallFailure('timed out')), true],
  ['that ended in a server error', failing(new CallFailure('refused', { cause: 502 })), true],
  ['with an unreadable answer', failing(new TypeError('undefined is no object')), true],
])('a change %s', async (_, change, mayBeMade) => {
  clear.mockClear();
  expect((await settle('send_email', change)).status).toBe(mayBeMade ? 'unknown' : 'refused');
  expect(clear).toHaveBeenCalledTimes(mayBeMade ? 1 : 0);
});
