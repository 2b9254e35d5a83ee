import { receiveAccount } from './claims.ts';
import { configurationFor } from './configuration.ts';
import { csv } from './csv.ts';
import { operation } from './legacy.ts';
import { below, json, open, type Route } from './router.ts';

/** Requests that don't depend on the member: configuration, partners, usage log, location, e-mails. */
export const common: Route[] = [
  ...below('/product', [
    open('GET', '/v2/config/:package/v:digits', (call) => json(configurationFor(call))),
    open('POST', '/reporting/new', () => json({})),
    open('POST', '/reporting/questionnaire', () => json({})),
    open('GET', '/api/content/partners', () => json(partners)),
    open('POST', '/csv', csv),
  ]),
  ...below('/legacy/kelo/v2', [
    open('POST', '/connection', () => json('ok')),
    operation('/location/approximate', () => JSON.stringify(southAfrica())),
    operation('/email/send', (form, { world }) => {
      receiveAccount(world, form);
      return 'sent';
    }),
  ]),
];

const partners = [
  { name: 'Kelo Medical Scheme', code: 'tsy', organisationId: '1' },
  { name: 'Umoya Clinics', code: 'UMO', organisationId: '7' },
].map((partner) => ({ ...partner, logo: '', url: '', description: '', typeId: '1', bannerUrl: '' }));

function southAfrica() {
  const now = new Date();
  return {
    latitude: '-26.2041',
    longitude: '28.0473',
    country_code2: 'ZA',
    country_code3: 'ZAF',
    country_name: 'South Africa',
    is_eu: false,
    currency: { code: 'ZAR', name: 'Rand', symbol: 'R' },
    time_zone: {
      name: 'Africa/Johannesburg',
      offset: 2,
      current_time: now.toLocaleString('sv-SE', { timeZone: 'Africa/Johannesburg' }),
      current_time_unix: Math.floor(now.getTime() / 1000),
      is_dst: false,
      dst_savings: 0,
    },
  };
}
