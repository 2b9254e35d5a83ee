import { LogUtils } from '../core/log/LogUtils';
import { stringToBase64 } from '../core/utils';
import { Validate } from './Validate';

const withPayload = (payload: unknown) => `head.${stringToBase64(JSON.stringify(payload))}.signature`;

test.each([
  ['an object inside', withPayload({ sub: 'zoë' }), null],
  ['two parts', 'head.signature', 'invalid token'],
  ['a list inside', withPayload(['sub']), 'invalid payload'],
  ['no JSON inside', 'head.c2VjcmV0.signature', 'invalid payload'],
])('of a token with %s the log gets the reason alone', (_, token, reason) => {
  const log = jest.spyOn(LogUtils, 'log').mockReset();
  expect(Validate.isJWT(token)).toBe(reason === null);
  expect(log.mock.calls).toEqual(reason ? [['validate jwt', reason]] : []);
});
