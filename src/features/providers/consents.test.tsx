import { render } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { getOutstandingRequiredConsents } from '../../clients/administrator/consents';
import { getSpecialties } from '../../clients/legacy/specialties';
import { getProviderLocatorCategories } from '../../clients/product/providers';
import { getDoctorsBySpecialty } from '../../clients/virtual-care/bookings';
import { Config } from '../../core/config/Config';
import { Specialty } from '../../core/models/Specialty';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { CarescoutMain } from './search/CarescoutPage';
import { ProviderPage } from './search/ProviderPage';
import { VirtualCareDoctorsWidget } from './virtual-care/VirtualCareDoctorsWidget';

jest.mock('../../clients/administrator/consents');
jest.mock('../../clients/legacy/specialties');
jest.mock('../../clients/product/providers');
jest.mock('../../clients/virtual-care/bookings');

const VideoDoctors = () => <VirtualCareDoctorsWidget specialty={new Specialty({ code: '014' })} />;

beforeAll(() => void jest.useFakeTimers());
afterAll(() => void jest.useRealTimers());

test.each([
  ['the search by speciality', 'carescout', ProviderPage, getSpecialties],
  ['the search by network', 'carescout', CarescoutMain, getProviderLocatorCategories],
  ['the list of video doctors', 'virtual-care', VideoDoctors, getDoctorsBySpecialty],
])('%s asks for the consents of "%s" before it loads', async (_, service, Page, load) => {
  identity.dependantCode = '00';
  jest.mocked(getOutstandingRequiredConsents).mockReturnValue(new Promise(() => {}));
  jest.mocked(load as () => Promise<unknown>).mockReturnValue(new Promise(() => {}));
  for (const [moduleConsents, loads] of [
    [{ [service]: 'GYM' }, 0],
    [{}, 1],
  ] as const) {
    Variables.config = Config.fromMap({ ...edition, moduleConsents });
    const { unmount } = await render(<Page />);
    expect(load).toHaveBeenCalledTimes(loads);
    await unmount();
  }
});
