import type { Config } from '../../core/config/Config';
import { Api } from '../../core/http/Api';
import { Variables } from '../../core/Variables';
import { isVeltUser } from './isVeltUser';

test('an unclear answer fails instead of rejecting the member', async () => {
  Variables.config = {} as Config;
  const call = jest.spyOn(Api, 'call').mockResolvedValue({ response: '{"valid":true,"message":"PIN sent"}' });
  expect(await isVeltUser({ memberNumber: '1', dependantCode: '00' }, '7')).toEqual({
    valid: true,
    message: 'PIN sent',
  });
  const asked = { member_number: '1', dependant_code: '00', env: 'prod', id: '7' };
  expect(call).toHaveBeenCalledWith('velt/user/valid', asked);
  for (const response of ['Busy', '{"message":"Busy"}']) {
    call.mockResolvedValue({ response });
    await expect(isVeltUser({ memberNumber: '1', dependantCode: '00' }, '7')).rejects.toThrow('unreadable');
  }
});
