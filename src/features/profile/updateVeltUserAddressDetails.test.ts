import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { reply } from '../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../core/http/http';
import { submitted } from '../../forms/flow/__mocks__/submitted';
import { updateVeltUserAddressDetails } from './updateVeltUserAddressDetails';

jest.mock('../../core/http/http');

const line = 'PO Box 12';
const town = new TownInfo({ code: 1235, postalCode: '0187' });

test.each([
  ['physical', 'postal'],
  ['postal', 'physical'],
] as const)('changes the %s address alone, and finds it in the record if the answer is lost', async (type, other) => {
  signedIn();
  const address = [other, type].map((each) => ({ type: each, line: ['12 Acacia Road'], postalCode: '0184' }));
  jest.mocked(httpGet).mockImplementation(async () => reply({ identifier: [], address }));
  const post = jest.mocked(httpPost).mockImplementation(async () => {
    Object.assign(address[1] as object, { line: [line], postalCode: '0187' });
    throw new CallFailure('timed out');
  });
  const change = (request: Parameters<typeof updateVeltUserAddressDetails>[1]) =>
    updateVeltUserAddressDetails({ kind: type, line, town }, request);
  expect(await submitted(change)).toMatchObject({ status: 'accepted' });
  const sent = { use: 'home', type, line: [line], district: '1235', postalCode: '0187' };
  expect(JSON.parse(String(post.mock.lastCall?.[2]?.body)).address).toEqual([sent]);
});
