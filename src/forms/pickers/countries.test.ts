import { Api } from '../../core/http/Api';
import { IpLocation } from '../../core/models/IpLocation';
import { Variables } from '../../core/Variables';
import { getClosestCountries } from './countries';

const nearest = async (count: number) => (await getClosestCountries()).slice(0, count).map(({ name }) => name);

test.each([
  ['fails', () => Promise.reject(new Error('no connection'))],
  ['never comes', () => new Promise<null>(() => {})],
])('when the location estimate %s, the countries are sorted from South Africa', async (_, answer) => {
  jest.useFakeTimers();
  jest.spyOn(Api, 'apiPost').mockImplementation(answer);
  const countries = nearest(6);
  await jest.advanceTimersByTimeAsync(3_000);
  jest.useRealTimers();
  expect(await countries).toEqual(['South Africa', 'Lesotho', 'Botswana', 'Swaziland', 'Namibia', 'Zimbabwe']);
});

test('with a location estimate the countries are sorted from there, those without coordinates last', async () => {
  Variables.locationEstimate = new IpLocation({ latitude: '52.37', longitude: '4.9' });
  expect(await nearest(2)).toEqual(['Netherlands', 'Belgium']);

  const countries = await getClosestCountries();
  expect(countries).toHaveLength(248);
  expect(countries.at(-1)).toMatchObject({ name: 'United States Minor Outlying Islands', geohash: null });
});

test.each([
  ['Algeria', 'Africa', 'shfpk30xc461'],
  ['South Africa', 'Africa', 'kdc540sqb81j'],
  ['Antarctica', 'Polar', 'h4epmfqhpx6h'],
])('%s lies in %s at %s', async (name, region, geohash) => {
  const country = (await getClosestCountries()).find((each) => each.name === name);
  expect(country).toMatchObject({ region, geohash });
});
