import { LogUtils } from '../core/log/LogUtils';
import { stringToBase64 } from '../core/utils';
import { Validate } from './Validate';

const withPayload = (payload: unknown) => `head.${stringToBase64(JSON.stringify(payload))}.signature`;

test.each([
  ['a payload that is an object', withPayload({ sub: 'zoë' }), null],
  ['two parts', 'head.signature', 'invalid token'],
  ['a payload that is a list', withPayload(['sub']), 'invalid payload'],
  ['a payload that is not JSON', 'head.c2VjcmV0.signature', 'invalid payload'],
])('the log never quotes a token: %s', (_, token, reason) => {
  const log = jest.spyOn(LogUtils, 'log').mockReset();
  expect(Validate.isJWT(token)).toBe(reason === null);
  expect(log.mock.calls).toEqual(reason ? [['validate jwt', reason]] : []);
});
