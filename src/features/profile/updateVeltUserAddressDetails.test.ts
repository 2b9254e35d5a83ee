import { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import type { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { httpPost } from '../../core/http/http';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { updateVeltUserAddressDetails } from './updateVeltUserAddressDetails';

jest.mock('../../core/http/http');

const post = jest.mocked(httpPost);

beforeEach(() => {
  Variables.config = { scheme: 'TSY', veltProdUrl: 'https://admin' } as Config;
  Variables.primaryUser = new User({ memberNumber: '1' });
});

test.each([
  [1, { type: 'physical', line: ['12 Acacia Road'], district: '7', postalCode: '0081' }],
  [2, { type: 'postal', line: ['PO Box 12'], district: '9', postalCode: '0002' }],
] as const)('sends each address with its own town', async (kind, address) => {
  post.mockResolvedValue(reply({ Response: { status: 200 } }));
  const details = new VeltMemberDetails({
    homePhysicalAddressline1: '12 Acacia Road',
    homePhysicalTownCode: '7',
    homePhysicalPostalCode: '0081',
    homePostalAddressLine1: 'PO Box 12',
    homePostalTownCode: '9',
    homePostalCode: '0002',
  });
  expect(await updateVeltUserAddressDetails({ memberNumber: '1', dependantCode: '00' }, details, kind)).toMatchObject({
    status: 'accepted',
  });
  expect(JSON.parse(String(post.mock.lastCall?.[2]?.body))).toMatchObject({ id: '1', address: [address] });
});
