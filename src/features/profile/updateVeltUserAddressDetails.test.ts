import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { reply } from '../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../core/http/http';
import { identity } from '../../core/session';
import { submitted } from '../../forms/flow/__mocks__/submitted';
import { updateVeltUserAddressDetails } from './updateVeltUserAddressDetails';

jest.mock('../../core/http/http');

const line = 'PO Box 12';
const town = new TownInfo({ code: 1235, postalCode: '0187' });

test.each([
  ['physical', 'postal', line, 'accepted'],
  ['postal', 'physical', line, 'accepted'],
  // Somebody else has changed it meanwhile.
  ['postal', 'physical', 'PO Box 7', 'unknown'],
] as const)(
  'changes the %s address, not the %s one. A record with "%s" proves: %s',
  async (type, other, now, status) => {
    signedIn();
    identity.dependantCode = '01';
    const address = [other, type].map((each) => ({ type: each, line: ['12 Acacia Road'], postalCode: '0184' }));
    jest.mocked(httpGet).mockImplementation(async (url) =>
      // Another person's record doesn't show it.
      reply({ identifier: [], address: url.includes('01') ? address : [] }),
    );
    const post = jest.mocked(httpPost).mockImplementation(async () => {
      Object.assign(address[1] as object, { line: [now], postalCode: '0187' });
      throw new CallFailure('timed out');
    });
    const change = (request: Parameters<typeof updateVeltUserAddressDetails>[1]) =>
      updateVeltUserAddressDetails({ kind: type, line, town }, request);
    expect(await submitted(change)).toMatchObject({ status });
    const sent = { use: 'home', type, line: [line], district: '1235', postalCode: '0187' };
    const own = { type: { text: 'BeneficiaryNumber' }, value: '01' };
    const { identifier, address: changed } = JSON.parse(String(post.mock.lastCall?.[2]?.body));
    expect([identifier.at(-1), changed]).toEqual([own, [sent]]);
  },
);
