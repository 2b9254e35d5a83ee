import edition from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { CallFailure } from '../core/http/http';
import { onInvalidate } from '../core/invalidate';
import type { Result } from '../core/models/Result';
import { Variables } from '../core/Variables';
import { settle } from './settle';

Variables.config = Config.fromMap(edition);

const clear = jest.fn();
onInvalidate(clear);

const failing = (failure: Error) => () => Promise.reject<Result>(failure);

test.each<[string, () => Promise<Result>, boolean]>([
  ['that could not be put together', () => JSON.parse(''), false],
  ['that was refused', failing(new CallFailure('refused', { cause: 400 })), false],
  ['that never left', failing(new CallFailure('cancelled')), false],
  ['that was not answered in time', failing(new CallFailure('timed out')), true],
  ['over which the back end broke', failing(new CallFailure('refused', { cause: 502 })), true],
  ['whose answer we could not read', failing(new TypeError('undefined is no object')), true],
])('a change %s', async (_, change, mayBeMade) => {
  clear.mockClear();
  expect(Boolean((await settle('test', change)).isUnknown)).toBe(mayBeMade);
  expect(clear).toHaveBeenCalledTimes(mayBeMade ? 1 : 0);
});
