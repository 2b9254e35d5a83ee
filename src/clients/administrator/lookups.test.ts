import type { CallFailure } from '../../core/http/http';
import type { IpLocation } from '../../core/models/IpLocation';
import { Variables } from '../../core/Variables';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { signedIn } from './__mocks__/signedIn';
import { getProvidersByDiscipline } from './locator';
import {
  getAdmittingFacility,
  getAdmittingProvider,
  getICD10CodeDescription,
  getProcedureCodeDescription,
  getTreatingFacility,
  getTreatingProvider,
} from './lookups';
import { getTowns } from './membership';

const DAY = '2026-05-04';

beforeEach(signedIn);

const bundle = (name: unknown) => ({
  meta: { lastUpdated: DAY },
  entry: [
    {
      resource: {
        identifier: [
          { system: 'http://fhir/ums#id', value: 'U1' },
          { system: 'http://register/iregister', value: '0145678' },
        ],
        name,
      },
    },
  ],
});

testOperations({
  getICD10CodeDescription: {
    call: () => getICD10CodeDescription(DAY, 'I10/?'),
    sends: 'GET https://admin/cmservice/diagnoses/I10%2F%3F?admitDate=2026-05-04&schema=CPT',
    headers: { id: '42', authorization: 'token', scheme: 'TSY' },
    reply: { code: 'I10', description: 'High blood pressure' },
    gives: { code: 'I10', description: 'High blood pressure' },
  },
  getTreatingProvider: {
    call: () => getTreatingProvider(DAY, '0145678'),
    sends: 'GET https://admin/cmservice/providers/0145678?admitDate=2026-05-04',
    reply: { name: 'Dr L Dube', practiceNumber: '0145678', discipline: 'Orthopaedics' },
    gives: { name: 'Dr L Dube', practiceNumber: '0145678', discipline: 'Orthopaedics', profileCategory: null },
  },
  getTreatingFacility: {
    call: () => getTreatingFacility(DAY, 'Baobab & Sons'),
    sends: 'GET https://admin/cmservice/providers?admitDate=2026-05-04&name=Baobab%20%26%20Sons',
    reply: [{ name: 'Baobab Hospital' }],
    gives: [{ name: 'Baobab Hospital' }],
  },
  getAdmittingProvider: {
    call: () => getAdmittingProvider('van//Wyk/J'),
    sends: 'GET https://admin/authorisations/lookups/practices/van/Wyk/J/doctors',
    reply: bundle([{ text: 'Dr J van Wyk' }]),
    gives: { entry: [{ resource: { name: 'Dr J van Wyk', practiceNumber: '0145678', umsId: 'U1' } }] },
  },
  getAdmittingFacility: {
    call: () => getAdmittingFacility('Baobab Hospital'),
    sends: 'GET https://admin/authorisations/lookups/practices/Baobab%20Hospital/hospitals/facility',
    reply: bundle('Baobab Hospital'),
    gives: { entry: [{ resource: { name: 'Baobab Hospital' } }] },
  },
  getProvidersByDiscipline: {
    call: () => {
      Object.assign(Variables.config ?? {}, { scheme_locked: true });
      Variables.locationEstimate = { country_code2: 'BW', countryCode: 'BWA' } as IpLocation;
      return getProvidersByDiscipline({
        disciplineCodes: ['014', '015'],
        latitude: -25.7712,
        longitude: 28.3341,
        networkType: [],
        optionCode: 'PL240',
      });
    },
    sends: 'POST https://admin/locate',
    body: {
      countryCode: 'bw',
      disciplineCodes: ['014', '015'],
      longitude: 28.3341,
      latitude: -25.7712,
      proximity: 10,
      schemeCode: 'TSY',
      optionCode: 'PL240',
      unitOfDistance: 'km',
    },
    reply: [
      { practiceNo: '0145678', practiceName: 'BLUE KETTLE', addressSuburb: 'Equestria', latitude: '-25.7712' },
      { practiceNo: '0145690', providerNetworks: [{ network: 'GPNET' }] },
    ],
    gives: [
      { id: '0145678', name: 'BLUE KETTLE', line3: 'Equestria', latitude: '-25.7712', isInNetwork: false },
      { id: '0145690', isInNetwork: true },
    ],
  },
  'every practice': {
    call: () => getAdmittingFacility(''),
    sends: 'GET https://admin/authorisations/lookups/practices',
    reply: { meta: { lastUpdated: DAY }, entry: [] },
    gives: { entry: [] },
  },
});

testBadReplies({ 'a list': () => getAdmittingFacility('Baobab') });

test('an unknown name gives an empty list, not a failure', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('', { status: 404 }));
  expect(await getTreatingFacility(DAY, 'Baobab')).toEqual([]);
  expect(await getTowns('Baobab')).toMatchObject({ towns: [] });
});

test('an edition for several schemes has no network to search', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockClear();
  const nowhere = { disciplineCodes: [], latitude: 0, longitude: 0, networkType: [], optionCode: null };
  expect(await getProvidersByDiscipline(nowhere)).toEqual([]);
  expect(fetched).not.toHaveBeenCalled();
});

const missing = { Response: { resultCode: 404 } };
const knee = { code: '12345', description: 'Knee operation' };

test.each([
  ['both lists know it', knee, knee, 'CPT'],
  ['only the second list knows it', missing, knee, 'NRPL'],
  ['the first list has a blank record', { code: null }, knee, 'NRPL'],
  ['the second list fails', knee, null, 'CPT'],
  ['no list knows it', missing, '', 'not found'],
  ['the administrator has a server error', { Response: { resultCode: 500 } }, missing, 'refused'],
  ['the first list cannot be asked', null, knee, 'no connection'],
])('a procedure: %s', async (_, first, second, gives) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const schema = new URL(String(address)).searchParams.get('schema');
    const reply = schema === 'CPT' ? first : second;
    if (reply === null) throw new TypeError('Network request failed');
    return new Response(
      reply && JSON.stringify(typeof reply === 'object' && 'code' in reply ? { ...reply, schema } : reply),
    );
  });
  const found = getProcedureCodeDescription(DAY, '12345');
  expect(
    await found.then(
      ({ schema }) => schema,
      (failure: CallFailure) => failure.outcome,
    ),
  ).toBe(gives);
});
