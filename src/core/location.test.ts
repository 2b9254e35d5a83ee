import { deviceInfo } from './deviceInfo';
import { Api } from './http/Api';
import { setLocation } from './location';
import { Variables } from './Variables';

jest.mock('./log/debug');

const estimate = {
  latitude: '-26.2041',
  longitude: '28.0473',
  country_code3: 'ZAF',
  currency: { code: 'ZAR' },
  time_zone: { name: 'Africa/Johannesburg', offset: 2, current_time_unix: 1772352000.5, dst_savings: 0 },
};

test('the device is described once, with the estimated time zone', async () => {
  jest.spyOn(Api, 'apiPost').mockResolvedValue(JSON.stringify(estimate));
  await setLocation();
  expect(Variables.locationEstimate).toMatchObject({ countryCode: 'ZAF', latitude: '-26.2041' });

  expect(await deviceInfo()).toBe('Browser');
  Variables.locationEstimate = null;
  await deviceInfo();
  expect(Variables).toMatchObject({ timeZone: 'Africa/Johannesburg', deviceData: { os: 'Web' } });
});
