import { setLocation } from '../../core/location';
import { LogUtils } from '../../core/log/LogUtils';
import type { Position } from '../../core/models/IpLocation';
import { real, record, required, text } from '../../core/records';
import { waitAtMost } from '../../core/utils';
import { Variables } from '../../core/Variables';

export class Country extends record({
  name: required(text),
  region: text,
  /** The reference point; a country of scattered islands has none. */
  lat: real,
  lng: real,
  demonym: text,
  /** The URL of its flag. */
  flag: text,
  geohash: text,
}) {}

/** How long the list waits for the member's location. */
const TIMEOUT = 3_000;
const FLAGS = 'https://flags.kelo.example/data';
/** The reference point of the country where most members live. */
const southAfrica: Position = { latitude: -29, longitude: 24 };
const EARTH_RADIUS = 6372.8;
const radians = (degrees: number): number => (degrees * Math.PI) / 180;

/** The distance over the earth's surface, in kilometres. */
function haversine(lat1: number, lng1: number, lat2: number, lng2: number): number {
  const [north, east] = [radians(lat2 - lat1), radians(lng2 - lng1)];
  const half = Math.sin(north / 2) ** 2 + Math.sin(east / 2) ** 2 * Math.cos(radians(lat1)) * Math.cos(radians(lat2));
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(half));
}

/** The position of a coordinate within its range, as 30 binary digits. */
const halvings = (degrees: number, range: number): string =>
  Math.floor((degrees / range + 0.5) * 2 ** 30)
    .toString(2)
    .padStart(30, '0');

/** The standard geohash of a place. The bits of longitude and latitude alternate; each character holds five. */
function geohash(lat: number, lng: number): string {
  const south = halvings(lat, 180);
  const digits = halvings(lng, 360).replace(/./g, (digit, at: number) => digit + south[at]);
  return digits.replace(/.{5}/g, (five) => '0123456789bcdefghjkmnpqrstuvwxyz'[Number.parseInt(five, 2)] ?? '');
}

type Row = [name: string, code: string, lat: number | null, lng: number | null, demonym: string];

function countryOf(region: string, [name, code, lat, lng, demonym]: Row): Country {
  const place = lat === null || lng === null ? null : geohash(lat, lng);
  return new Country({ name, region, lat, lng, demonym, flag: `${FLAGS}/${code}.svg`, geohash: place });
}

async function allCountries(): Promise<Country[]> {
  const { default: regions } = await import('./countries.json');
  return Object.entries(regions).flatMap(([region, rows]) => rows.map((row) => countryOf(region, row as Row)));
}

/** All countries, those nearest to the member first. */
export async function getClosestCountries(): Promise<Country[]> {
  if (!Variables.locationEstimate) {
    await waitAtMost(TIMEOUT, setLocation()).catch((error) => LogUtils.log('set_location', error));
  }
  const { latitude, longitude } = Variables.address ?? southAfrica;
  const distance = ({ lat, lng }: Country) =>
    lat === null || lng === null ? Number.POSITIVE_INFINITY : haversine(latitude, longitude, lat, lng);
  return (await allCountries()).sort((one, other) => distance(one) - distance(other));
}
