import type { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../core/http/http';
import { injected } from '../../core/injected';
import { LogUtils } from '../../core/log/LogUtils';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { getMembershipCard } from '../product/membership';
import { unknown } from '../settle';
import { getUserConsents } from './consents';
import { getBeneficiaries, getBeneficiaryDetails, getCoverage, getTowns, updateUserDetails } from './membership';
import { write } from './write';

jest.mock('../../core/http/http');

const get = jest.mocked(httpGet);
const post = jest.mocked(httpPost);

const wordOf = (failure: CallFailure) => failure.outcome;

const HELP = 'Please contact support';

beforeEach(() => {
  jest.resetAllMocks();
  injected.isDPM = () => false;
  Variables.config = {
    scheme: 'TSY',
    veltProdUrl: 'https://admin',
    strings: [{ tryAgainContactSupport: HELP }],
  } as Config;
  Variables.primaryUser = new User({ id: 7, keloToken: 'token', memberNumber: '1' });
});

describe('a write', () => {
  const response = (answer: object) => ({ Response: answer });
  const no = (message: string) => ({ status: 'refused', message });

  test.each<[string, unknown, number, object]>([
    ['accepted', response({ status: 200, description: 'Saved' }), 200, { status: 'accepted', message: 'Saved' }],
    ['refused', response({ status: 400, description: 'No', stackTrace: 'Wrong town' }), 200, no('Wrong town')],
    ['refused without details', response({ status: 400, stackTrace: '' }), 200, no(HELP)],
    ['refused with a trace', response({ status: 400, stackTrace: 'SqlException: row 7\n at Save' }), 200, no(HELP)],
    ['refused in plain words', 'Too many requests', 429, no('Too many requests')],
    ['refused by a page of markup', '\n<html>403</html>', 403, no(HELP)],
    ['refused by the code 500, with a reason', response({ status: 500, stackTrace: 'Not now' }), 200, no('Not now')],
    ['ended by a server error', response({ status: 500, stackTrace: '' }), 200, unknown],
    ['refused by a server that then failed', response({ status: 422, stackTrace: 'Locked' }), 500, no('Locked')],
    ['accepted by a server that then failed', response({ status: 200 }), 500, { status: 'accepted', message: null }],
    ['ended by a server error with a message', response({ stackTrace: 'Object reference not set' }), 500, unknown],
    ['given up by a gateway', '<html>Gateway timeout</html>', 504, unknown],
    [
      'made with an access that has run out',
      response({ status: 401 }),
      200,
      { status: 'signed out', message: 'Please sign in again.' },
    ],
    ['ended by a request timeout', '', 408, unknown],
    ['answered by the sign-in page of a Wi-Fi network', '<html>Sign in to this network</html>', 200, unknown],
    ['answered with a code that is a text', response({ status: '200', description: 'Saved' }), 200, unknown],
    ['answered in part', '{"Response":{"status":200', 200, unknown],
  ])('that is %s', async (_, body, status, outcome) => {
    post.mockResolvedValue(reply(body, status));
    expect(await updateUserDetails({})).toEqual(outcome);
  });

  test.each<[number, object]>([
    [200, { status: 'accepted', message: '100001' }],
    [400, no(HELP)],
    [500, unknown],
  ])('that needs a good HTTP status, accepted with the status %s', async (status, outcome) => {
    const terms = {
      event: 'add_new_dependant',
      code: 'resultCode',
      message: 'referenceNo',
      needsStatus200: true,
    } as const;
    post.mockResolvedValue(reply(response({ resultCode: 200, referenceNo: 100001 }), status));
    expect(await write('https://admin/add', {}, terms)).toEqual(outcome);
  });

  test.each(['no connection', 'timed out'] as const)('that ends in "%s" may have been made', async (trouble) => {
    post.mockRejectedValue(new CallFailure(trouble));
    expect(await updateUserDetails({})).toEqual(unknown);
  });
});

test('callers at one time share a request; later ones get the truth', async () => {
  const cover = (type: string) => reply({ type, entry: [] });
  get.mockResolvedValueOnce(cover('old')).mockResolvedValueOnce(cover('new'));
  expect(await Promise.all([getCoverage(), getCoverage()])).toMatchObject([{ type: 'old' }, { type: 'old' }]);
  expect(await getCoverage()).toMatchObject({ type: 'new' });
});

test.each([200, 404, 500])('a missing record is recognised with the HTTP status %s', async (status) => {
  get.mockResolvedValue(reply({ Response: { resultCode: 404 } }, status));
  expect(await getUserConsents('00')).toMatchObject({ entry: [] });
});

test.each([
  ['a server error', 200, 500, { outcome: 'refused', cause: 500 }],
  ['an expired session', 401, 404, { outcome: 'signed out', cause: 401 }],
])('%s in an envelope is not taken for an empty list, and is reported', async (_, status, resultCode, failure) => {
  const report = jest.spyOn(LogUtils, 'log');
  get.mockResolvedValue(reply({ Response: { resultCode } }, status));
  await expect(getUserConsents('00')).rejects.toMatchObject(failure);
  expect(report.mock.calls).toEqual([['get_user_consents', failure.cause]]);
});

test('only active beneficiaries belong to the family', async () => {
  const entry = [true, false].map((active, id) => ({ resource: { id: String(id), active } }));
  get.mockResolvedValueOnce(reply({ entry })).mockResolvedValueOnce(reply({ entry: [{ resource: { id: '0' } }] }));
  expect((await getBeneficiaries()).entry).toHaveLength(1);
  await expect(getBeneficiaries()).rejects.toMatchObject({ outcome: 'unreadable' });
});

test('all fields of a person and her plan are read', async () => {
  const plan = { group: 'G1', groupDisplay: 'Karoo Mines', plan: 'PL240', planDisplay: 'Flexi 240', class: 'B' };
  const cover = { id: '00', period: { start: '2021-03-01' }, grouping: plan };
  get.mockResolvedValueOnce(reply({ entry: [{ resource: cover }] }));
  expect((await getCoverage()).entryOf('00')).toMatchObject({ resource: cover });

  const details = {
    id: '00',
    identifier: [{ type: { text: 'BeneficiaryNumber' }, value: '00' }],
    name: [{ use: 'official', family: 'Mokwena', given: ['Naledi'], prefix: ['Ms'] }],
    telecom: [{ system: 'phone', value: '0820000000', use: 'mobile' }],
    gender: 'female',
    birthDate: '1988-04-12',
    address: [{ type: 'postal', line: ['PO Box 12'], city: 'Pretoria', district: 'Tshwane', postalCode: '0184' }],
  };
  get.mockResolvedValueOnce(reply(details));
  expect(await getBeneficiaryDetails('00')).toMatchObject(details);
});

test("an edition on staging uses the administrator's staging server", async () => {
  Object.assign(Variables.config ?? {}, { isDev: true, veltDevUrl: 'https://trial' });
  get.mockResolvedValue(reply({ towns: [] }));
  await getTowns('Equestria');
  expect(get.mock.lastCall?.[0]).toBe('https://trial/get-towns/suburbs/Equestria');
});

test('a typed value cannot change the address', async () => {
  get.mockResolvedValue(reply({ towns: [] }));
  await getTowns('a/b?c');
  expect(get.mock.lastCall?.[0]).toBe('https://admin/get-towns/suburbs/a%2Fb%3Fc');
  for (const nothing of ['..', '', null]) {
    await expect(getTowns(nothing)).rejects.toMatchObject({ outcome: 'not found' });
  }
  expect(get).toHaveBeenCalledTimes(1);
});

test.each([
  ['%PDF', 200, 'membership-card.pdf'],
  ['<html>', 404, 'not found'],
  ['', 200, 'not found'],
  ['{"Response":{"resultCode":404}}', 200, 'not found'],
])('a document with the contents "%s"', async (body, status, outcome) => {
  get.mockResolvedValue(reply(body, status));
  expect(await getMembershipCard('1').then(({ name }) => name, wordOf)).toBe(outcome);
});
