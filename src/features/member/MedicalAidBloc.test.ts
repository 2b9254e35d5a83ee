import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import type { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../core/http/http';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { memberChanges } from '../../core/session';
import { slots } from '../../core/slots';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from './MedicalAidBloc';

jest.mock('../../core/http/http');

const get = jest.mocked(httpGet);
const post = jest.mocked(httpPost);
const bloc = MedicalAidBloc.instance;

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

beforeEach(async () => {
  jest.resetAllMocks();
  await SecureData.clearData({ key: 'cache' });
  memberChanges();
  slots.isDPM = () => bloc.isDPM;
  environment.adminExtensionBase = 'http://admin';
  Variables.config = { scheme: 'TSY', veltProdUrl: 'https://admin' } as Config;
  Variables.primaryUser = new User({ memberNumber: '1', idNumber: '88' });
  MedicalAidBloc.beneficiaryNumber = '00';
});

describe('cover', () => {
  test('is fetched once, and its paypoint asked about once; each call picks the beneficiary', async () => {
    get.mockResolvedValue(reply(cover));
    post.mockResolvedValue(reply({ isDPM: true }));
    await bloc.getCoverage();
    expect(MedicalAidBloc.currentCoverage?.resource?.grouping?.plan).toBe('A');
    expect(bloc.isDPM).toBe(true);
    await bloc.getCoverage({ id: '03' });
    expect(MedicalAidBloc.currentCoverage).toBeNull();
    expect(get).toHaveBeenCalledTimes(1);
    expect(paypoints()).toEqual(['PP01']);
  });

  test('is there although the question about the paypoint finds no connection', async () => {
    get.mockResolvedValue(reply(cover));
    post.mockRejectedValue(new CallFailure('no connection'));
    bloc.isDPM = true;
    expect(await bloc.getCoverage()).toMatchObject(cover);
    expect(bloc.isDPM).toBe(true);
  });

  test('of somebody without a member number is not asked for', async () => {
    Variables.primaryUser = new User();
    post.mockResolvedValue(reply({}));
    await expect(bloc.getCoverage()).rejects.toMatchObject({ outcome: 'not found' });
    expect(get).not.toHaveBeenCalled();
  });
});

test('nobody waits for what was asked for the last member', async () => {
  get.mockReturnValue(new Promise(() => {}));
  void bloc.getCoverage();
  // The request goes out once the kept replies have been looked through.
  while (get.mock.calls.length === 0) await new Promise(setImmediate);
  bloc.whenKnown = new Promise(() => {});
  memberChanges();
  await bloc.whenKnown;
  // The question of the next one is her own.
  Variables.primaryUser = new User({ memberNumber: '2' });
  get.mockResolvedValue(reply(cover));
  expect(await bloc.loadCoverage()).toMatchObject(cover);
});

test('nothing that is known of a member is held for the next one', () => {
  MedicalAidBloc.beneficiaryNumber = null;
  for (const holder of [MedicalAidBloc, bloc]) {
    const empty = Object.entries(holder).filter(([, value]) => value === null || value === false);
    expect(empty.length).toBeGreaterThan(2);
    Object.assign(holder, Object.fromEntries(empty.map(([key]) => [key, 'hers'])));
    memberChanges();
    expect({ ...holder }).toMatchObject(Object.fromEntries(empty));
  }
});

test('the checked number serves until somebody signs in or out', () => {
  Variables.primaryUser = null;
  MedicalAidBloc.memberNumber = '2';
  expect(MedicalAidBloc.instance && MedicalAidBloc.memberNumber).toBe('2');
  Variables.primaryUser = new User({ memberNumber: '1' });
  expect(MedicalAidBloc.memberNumber).toBe('1');
  Variables.primaryUser = null;
  memberChanges();
  expect(MedicalAidBloc.memberNumber).toBeNull();
});

describe('the records of the family', () => {
  const person = (number: string, idNumber?: string) => ({
    identifier: [
      { type: { text: 'BeneficiaryNumber' }, value: number },
      ...(idNumber ? [{ type: { text: 'IDNumber' }, value: idNumber }] : []),
    ],
  });

  beforeEach(() => {
    const entry = ['00', '01'].map((id) => ({ resource: { id, active: true } }));
    bloc.beneficiaries = Beneficiaries.fromMap({ entry });
    get.mockImplementation(async (address) => reply(address.endsWith('/00') ? person('00', '88') : person('01')));
  });

  test("the signed-in person's becomes the current one", async () => {
    expect([...((await bloc.getBeneficiaryDetails())?.keys() ?? [])]).toEqual(['00', '01']);
    expect(MedicalAidBloc.currentBeneficiaryDetails?.getBeneficiaryIdentifier('IDNumber')).toBe('88');
  });

  test('without an identity number nobody is taken for the signed-in person', async () => {
    Variables.primaryUser = new User({ memberNumber: '1' });
    await bloc.getBeneficiaryDetails();
    expect(MedicalAidBloc.currentBeneficiaryDetails).toBeNull();
  });
});

test.each([
  ['of the family', '01', 'Themba Sipho Mokwena', 'TS'],
  ['the signed-in person, not listed', '00', 'Nal Mokwena', ''],
  ['no longer of the family', '05', null, ''],
  ['nobody', null, null, null],
])('name and initials: %s', (_, number, name, initials) => {
  const resource = { id: '01', active: true, name: [{ family: 'MOKWENA', given: ['THEMBA SIPHO'] }] };
  bloc.beneficiaries = Beneficiaries.fromMap({ entry: [{ resource }] });
  MedicalAidBloc.currentBeneficiaryDetails = BeneficiaryDetails.fromMap({
    name: [
      { family: 'MOKWENA', given: ['NALEDI'] },
      { use: 'nickname', given: ['NAL'] },
    ],
  });
  expect(bloc.displayName(number)).toBe(name);
  expect(bloc.initials(number)).toBe(initials);
});

test('father and son of one name are told apart', () => {
  const named = (id: string, given: string) => ({
    resource: { id, active: true, name: [{ family: 'MOKWENA', given: [given] }] },
  });
  bloc.beneficiaries = Beneficiaries.fromMap({
    entry: [named('00', 'NALEDI'), named('01', 'THEMBA'), named('02', 'THEMBA')],
  });
  const names = ['Naledi Mokwena', 'Themba Mokwena (01)', 'Themba Mokwena (02)'];
  expect(['00', '01', '02'].map((code) => bloc.distinctName(code))).toEqual(names);
});

test.each([
  ['by her identity number', '88', '01'],
  ['as nobody without one', null, null],
])('who has signed in by e-mail address is known %s', async (_, idNumber, code) => {
  MedicalAidBloc.beneficiaryNumber = null;
  Variables.primaryUser = new User({ memberNumber: '1', idNumber });
  const person = { contacts: {}, address: {}, name: { official: {} } };
  const family = [{ BeneficiaryNumber: '00' }, { BeneficiaryNumber: '01', IDNumber: '88' }];
  post.mockResolvedValue(reply({ beneficiaries: family.map((numbers) => ({ ...person, ...numbers })) }));
  expect(await bloc.identify()).toBe(code);
});

test.each([
  [1, { type: 'physical', line: ['12 Acacia Road'], district: '7', postalCode: '0081' }],
  [2, { type: 'postal', line: ['PO Box 12'], district: '9', postalCode: '0002' }],
] as const)('an address goes out with its own town', async (kind, address) => {
  post.mockResolvedValue(reply({ Response: { status: 200 } }));
  const details = new VeltMemberDetails({
    homePhysicalAddressline1: '12 Acacia Road',
    homePhysicalTownCode: '7',
    homePhysicalPostalCode: '0081',
    homePostalAddressLine1: 'PO Box 12',
    homePostalTownCode: '9',
    homePostalCode: '0002',
  });
  expect(await bloc.updateVeltUserAddressDetails(details, kind)).toMatchObject({ success: true });
  expect(JSON.parse(String(post.mock.lastCall?.[2]?.body))).toMatchObject({ id: '1', address: [address] });
});
