import { CallFailure } from '../../core/http/http';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { testOperations } from '../__mocks__/operations';
import { signedIn } from './__mocks__/signedIn';
import {
  getConsents,
  getOutstandingRequiredConsents,
  getUserConsents,
  revokeVeltConsent,
  saveConsent,
} from './consents';
import { VeltUserConsent } from './consents/VeltUserConsent';

const NOW = '2026-05-04T00:30:00.000';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
  signedIn();
  Object.assign(Variables.primaryUser ?? {}, { firstName: 'Naledi', lastName: 'Mokwena' });
});
afterEach(() => jest.useRealTimers());

const policies = ['LOYALTYAPP', 'VAULTCONSENT', 'APP'].map((name) => ({
  resource: { name, item: [{ code: [{ code: '485', display: 'May we?' }], type: 'boolean' }] },
}));

const answered = (...answers: [policyRule: string, status: string][]) => ({
  entry: answers.map(([policyRule, status]) => ({ resource: { policyRule, status } })),
});

const bundle = (consent: object) => ({
  resourceType: 'Bundle',
  meta: { versionId: '1', lastUpdated: NOW },
  type: 'collection',
  entry: [
    {
      resource: {
        resourceType: 'Consent',
        id: 'urn:uuid:a92b21f2-8ede-4185-b720-ab080910f556',
        meta: { versionId: '1', lastUpdated: NOW },
        status: 'proposed',
        patient: { display: 'Naledi' },
        consentingParty: [
          { identifier: { type: { text: 'MembershipNumber' }, value: '1' } },
          { identifier: { type: { text: 'BeneficiaryNumber' }, value: '01' } },
          { identifier: { type: { text: 'GrantorNumber' }, value: '01' } },
          { identifier: { type: { text: 'GrantorFirstname' }, value: 'Naledi' } },
          { identifier: { type: { text: 'GrantorSurname' }, value: 'Mokwena' } },
        ],
        sourceIdentifier: { system: 'http://fhir/fhir/v3/consent#system', value: 'A' },
        policyRule: 'LOYALTYAPP',
        ...consent,
      },
    },
  ],
});

const exception = (type: string | null, code: string) => ({
  type,
  class: [{ system: 'http://fhir/fhir/v3/consent#sequence', code }],
});

const save = (...answers: Parameters<typeof saveConsent>[2]) => saveConsent('01', 'LOYALTYAPP', answers);

testOperations({
  getConsents: {
    call: () => getConsents('LOYALTYAPP,VAULTCONSENT'),
    sends: 'GET https://admin/consents/TSY/questions',
    reply: { entry: policies },
    // A name within a longer one matches too.
    gives: [{ name: 'LOYALTYAPP', item: [{ sequence: '485', question: 'May we?' }] }, {}, { name: 'APP' }],
  },
  getUserConsents: {
    call: () => getUserConsents('01'),
    sends: 'GET https://admin/consents/TSY/1/beneficiaries/01',
    reply: answered(['LOYALTYAPP', 'active']),
    gives: answered(['LOYALTYAPP', 'active']),
  },
  'saveConsent, refused': {
    isPlain: true,
    call: () =>
      save({ sequence: '485', granted: true }, { sequence: '486', granted: false }, { sequence: '445', granted: null }),
    sends: 'POST https://admin/consents/TSY/update',
    body: bundle({
      period: { start: '2026-05-04' },
      except: [exception('permit', '485'), exception('deny', '486'), exception(null, '445')],
    }),
    reply: { Response: { resultCode: 422, status: 200 } },
    gives: { status: 'refused', message: 'Could not save consent' },
  },
  'saveConsent, accepted with an empty reply, and reported': {
    isPlain: true,
    call: () => save(),
    sends: 'POST /reporting/new',
    reply: '',
    gives: { status: 'accepted' },
  },
  revokeVeltConsent: {
    isPlain: true,
    call: () => revokeVeltConsent('01', 'LOYALTYAPP'),
    sends: 'POST https://admin/consents/TSY/update',
    body: bundle({ period: { end: '2026-05-04' } }),
    reply: { Response: { status: 400, stackTrace: 'Only once a day' } },
    gives: { status: 'refused', message: 'Only once a day' },
  },
});

test('the consent of one member is not reported for the next one', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    notifyMemberChange();
    signedIn();
    return new Response('');
  });
  fetched.mockClear();
  void save();
  await jest.advanceTimersByTimeAsync(0);
  expect(fetched).toHaveBeenCalledTimes(1);
});

test.each<[status: string | null, ...answers: [policyRule: string, status: string][]]>([
  ['active', ['A', 'rejected'], ['A', 'active']],
  ['inactive', ['A', 'inactive']],
  [null, ['A', 'Active'], ['A', 'proposed'], ['B', 'active']],
])('a consent that is %s', (status, ...answers) => {
  expect(VeltUserConsent.fromMap(answered(...answers)).getUserConsent('A')).toBe(status);
});

describe('outstanding are', () => {
  const outstanding = async (answer: () => Promise<Response>) => {
    jest
      .spyOn(globalThis, 'fetch')
      .mockImplementation((address) =>
        String(address).endsWith('questions') ? Promise.resolve(Response.json({ entry: policies })) : answer(),
      );
    return (await getOutstandingRequiredConsents('LOYALTYAPP,VAULTCONSENT', '01')).map(({ name }) => name);
  };
  beforeEach(() => Object.assign(Variables.config ?? {}, { scheme_locked: true }));

  test.each<[string, object, string[]]>([
    ['those that she was never asked about', answered(['LOYALTYAPP', 'active'], ['APP', 'rejected']), ['VAULTCONSENT']],
    ['none that has any record', answered(['LOYALTYAPP', 'proposed'], ['APP', 'Rejected']), ['VAULTCONSENT']],
    ['none if a record without a policy may be about any of them', { entry: [{}] }, []],
  ])('%s', async (_, answers, names) => {
    expect(await outstanding(async () => Response.json(answers))).toEqual(names);
  });

  test.each<[string, () => Promise<Response>]>([
    ['without a connection', () => Promise.reject(new TypeError('Network request failed'))],
    ['while the server is down', async () => new Response('', { status: 500 })],
    ['without a list in the reply', async () => Response.json({})],
  ])('unknown %s', async (_, answer) => {
    await expect(outstanding(answer)).rejects.toThrow(CallFailure);
  });

  test('none in an edition for several schemes', async () => {
    Object.assign(Variables.config ?? {}, { scheme_locked: false });
    expect(await outstanding(async () => new Response())).toEqual([]);
  });
});
