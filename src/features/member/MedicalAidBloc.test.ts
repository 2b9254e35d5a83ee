import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import type { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../core/http/http';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { identity, notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import {
  displayName,
  distinctName,
  findPerson,
  getCoverage,
  identify,
  initials,
  isCurrentUserOrPrimary,
  loadIsDPM,
  MedicalAidBloc,
} from '.';

jest.mock('../../core/http/http');

const get = jest.mocked(httpGet);
const post = jest.mocked(httpPost);

const cover = {
  entry: [
    { resource: { id: '01', grouping: { plan: 'B' } } },
    {
      resource: {
        id: '00',
        grouping: { plan: 'A' },
        payor: [
          { identifier: { system: 'other', value: 'X' } },
          { identifier: { system: 'http://admin/contributions#org_code', value: 'PP01' } },
        ],
      },
    },
  ],
};

const paypoints = () => post.mock.calls.map(([, , options]) => JSON.parse(String(options?.body)).paypoint);

beforeEach(() => {
  jest.resetAllMocks();
  notifyMemberChange();
  injected.isDPM = () => MedicalAidBloc.isDPM;
  environment.adminExtensionBase = 'http://admin';
  Variables.config = { scheme: 'TSY', veltProdUrl: 'https://admin' } as Config;
  Variables.primaryUser = new User({ memberNumber: '1', idNumber: '88' });
  identity.dependantCode = '00';
});

describe('cover', () => {
  test('is requested once, and its paypoint too; its plan is known as soon as the member is', async () => {
    identity.dependantCode = null;
    get.mockResolvedValue(reply(cover));
    post.mockResolvedValue(reply({ isDPM: true }));
    await getCoverage();
    await loadIsDPM();
    expect(MedicalAidBloc.currentCoverage).toBeNull();
    identity.dependantCode = '00';
    expect(MedicalAidBloc.currentCoverage?.resource?.grouping?.plan).toBe('A');
    expect(MedicalAidBloc.isDPM).toBe(true);
    await getCoverage();
    await loadIsDPM();
    expect(get).toHaveBeenCalledTimes(1);
    expect(paypoints()).toEqual(['PP01']);
  });

  test('keeps the last answer about the paypoint without a connection', async () => {
    post.mockRejectedValue(new CallFailure('no connection'));
    MedicalAidBloc.isDPM = true;
    await loadIsDPM();
    expect(MedicalAidBloc.isDPM).toBe(true);
  });

  test('is not requested without a member number', async () => {
    Variables.primaryUser = new User();
    post.mockResolvedValue(reply({}));
    await expect(getCoverage()).rejects.toMatchObject({ outcome: 'not found' });
    expect(get).not.toHaveBeenCalled();
  });
});

test('a request in flight for the last member does not block the next one', async () => {
  get.mockReturnValue(new Promise(() => {}));
  void getCoverage();
  MedicalAidBloc.whenKnown = new Promise(() => {});
  notifyMemberChange();
  await MedicalAidBloc.whenKnown;
  // The next member gets a request of her own.
  Variables.primaryUser = new User({ memberNumber: '2' });
  get.mockResolvedValue(reply(cover));
  expect(await getCoverage()).toMatchObject(cover);
});

test('clears everything about a member before the next one signs in', () => {
  const empty = Object.entries(MedicalAidBloc).filter(([, value]) => value === null || value === false);
  expect(empty.length).toBeGreaterThan(5);
  Object.assign(MedicalAidBloc, Object.fromEntries(empty.map(([key]) => [key, 'hers'])));
  notifyMemberChange();
  expect({ ...MedicalAidBloc }).toMatchObject(Object.fromEntries(empty));
});

test.each([
  ['of the family', '01', 'Themba Sipho Mokwena', 'TS'],
  ['the signed-in person, not listed', '00', 'Nal Mokwena', ''],
  ['no longer of the family', '05', null, ''],
  ['no number', null, null, null],
] as const)('name and initials: %s', (_, number, name, letters) => {
  const resource = { id: '01', active: true, name: [{ family: 'MOKWENA', given: ['THEMBA SIPHO'] }] };
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({ entry: [{ resource }] });
  MedicalAidBloc.currentBeneficiaryDetails = BeneficiaryDetails.fromMap({
    name: [
      { family: 'MOKWENA', given: ['NALEDI'] },
      { use: 'nickname', given: ['NAL'] },
    ],
  });
  expect(displayName(number)).toBe(name);
  expect(initials(number)).toBe(letters);
});

test.each([
  ['the main member', '00', ['00', '01', '02']],
  ['a dependant', '01', ['01']],
  ['somebody of whom nobody knows who she is', null, []],
] as const)('%s may see the data of these people only', (_, code, seen) => {
  identity.dependantCode = code;
  expect((['00', '01', '02'] as const).filter(isCurrentUserOrPrimary)).toEqual(seen);
});

test('adds the dependant code to people with the same name', () => {
  const named = (id: string, given: string) => ({
    resource: { id, active: true, name: [{ family: 'MOKWENA', given: [given] }] },
  });
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({
    entry: [named('00', 'NALEDI'), named('01', 'THEMBA'), named('02', 'THEMBA')],
  });
  const names = ['Naledi Mokwena', 'Themba Mokwena (01)', 'Themba Mokwena (02)'];
  expect((['00', '01', '02'] as const).map(distinctName)).toEqual(names);
});

/** The product back end's list, with consecutive dependant codes. */
const listFamily = (...people: object[]) => {
  const person = { contacts: {}, address: {}, name: { official: {} } };
  const beneficiaries = people.map((each, index) => ({ ...person, BeneficiaryNumber: `0${index}`, ...each }));
  post.mockResolvedValue(reply({ beneficiaries }));
};

test('finds a member by her dependant code, if the sign-in told it', async () => {
  identity.dependantCode = '01';
  listFamily({ IDNumber: '88' }, { UniqueId: 'U1' }, {});
  expect(await findPerson()).toMatchObject({ beneficiaryNumber: '01', uniqueId: 'U1' });
});

const emailAddress = 'amara@example.co.za';
const amara = { contacts: { email: { home: 'Amara@example.co.za' } }, birthDate: '1988-04-12' };

test.each([
  ['by the identity number', { idNumber: '88' }, [], '01'],
  ['as unknown if there is none', { emailAddress, dob: '1990-01-01' }, [amara], null],
  ['by e-mail address and birthday if she has a passport', { emailAddress, dob: '1988-04-12T00:00:00' }, [amara], '02'],
  ['as unknown if her twin has the same', { emailAddress, dob: '1988-04-12' }, [amara, amara], null],
  ['as nobody with another identity number', { emailAddress, dob: '1988-04-12' }, [{ ...amara, IDNumber: '99' }], null],
])('identifies a member who signed in by e-mail address %s', async (_, user, others, code) => {
  identity.dependantCode = null;
  Variables.primaryUser = new User({ memberNumber: '1', ...user });
  listFamily({}, { IDNumber: '88' }, ...others);
  expect(await identify()).toBe(code);
});
