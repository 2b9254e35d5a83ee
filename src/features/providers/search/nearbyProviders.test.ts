import { getProvidersByDiscipline } from '../../../clients/administrator/locator';
import { getCoverage } from '../../../clients/administrator/membership';
import { Coverage } from '../../../clients/administrator/membership/Coverage';
import { Address } from '../../../clients/product/places/Address';
import { CallFailure } from '../../../core/http/http';
import { identity, notifyMemberChange } from '../../../core/session';
import { nearbyProviders } from './nearbyProviders';

jest.mock('../../../clients/administrator/locator');
jest.mock('../../../clients/administrator/membership');

const cover = Coverage.fromMap({ entry: [{ resource: { id: '00', grouping: { plan: 'GOLD' } } }] });

test.each([
  ['in the networks of her plan', () => Promise.resolve(cover), 'GOLD', 'GP,DSP', ['GP', 'DSP']],
  ['also without a cover', () => Promise.reject(new CallFailure('refused')), null, null, []],
])('finds doctors near a member %s', async (_, load, optionCode, mapping, networkType) => {
  notifyMemberChange();
  identity.dependantCode = '00' as typeof identity.dependantCode;
  jest.mocked(getCoverage).mockImplementation(load);
  jest.mocked(getProvidersByDiscipline).mockClear().mockResolvedValue([]);
  await nearbyProviders({ code: '014,015', mapping, place: new Address({ latitude: -25.7, longitude: 28.3 }) });
  expect(jest.mocked(getProvidersByDiscipline).mock.calls).toMatchObject([
    [{ disciplineCodes: ['014', '015'], latitude: -25.7, longitude: 28.3, networkType, optionCode }],
  ]);
});
