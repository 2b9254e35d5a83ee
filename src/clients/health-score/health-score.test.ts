import { Config } from '../../core/config/Config';
import { localDay } from '../../core/days';
import type { DeviceData } from '../../core/models/DeviceData';
import { User } from '../../core/models/User';
import { type Health, type HealthReading, health } from '../../core/platform/health';
import { identity, notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { getBmiInfo, pushMeasures } from './bodyMass';
import { HealthScoreDetail } from './HealthScoreDetail';
import { healthKitLinked, linkHealthKit, syncHealthKitData } from './healthKit';
import { Ombrix } from './Ombrix';
import { registerNewProfile, requestDeviceLinkURL } from './wearables';

jest.mock('../../core/platform/health', () => ({
  health: { isAvailable: () => true, requestPermission: async () => {}, read: jest.fn() },
}));

beforeEach(async () => {
  Config.baseApiUrl = 'https://product';
  Variables.config = {
    scheme: 'TSY',
    appName: 'Kelo',
    zazazuzBaseUrlProduction: 'https://partner',
    views: { 'dead-end': 'https://product/dead-end' },
    ombrixConfig: {},
    strings: [{ tryAgainContactSupport: 'Please try again' }],
  } as unknown as Config;
  Variables.appVersion = '1.2.7';
  Variables.deviceData = { os: 'Android' } as DeviceData;
  notifyMemberChange();
  identity.dependantCode = '00';
  Variables.primaryUser = new User({
    id: 42,
    firstName: 'Naledi',
    lastName: 'Mokwena',
    dob: '1988-04-12',
    gender: 'Female',
    idNumber: '88',
    memberNumber: '1',
    uniquePersonId: 'U1',
    keloToken: 'token',
  });
  await SecureData.clearData();
  await TempData.clear();
});

const who = { id: '42', authorization: 'token', scheme: 'TSY' };

const score = {
  patientId: 'P1',
  legalReferenceNumber: '88',
  dateCalculated: '2026-05-04T08:00:00',
  biometricDataPoints: [{ biometric: 'BMI', score: 3 }],
  healthScoreNudges: [{ name: 'Walk', message: 'Walk more', nudgeType: 'steps' }],
  healthScoreHistory: [{ id: 'H1', dateCalculated: '2026-04-04T08:00:00', healthScore: 70 }],
};

const getScore = () => Ombrix.getLatestScoreList();

testOperations({
  getLatestScoreList: {
    call: getScore,
    sends: 'GET https://partner/api/v1/Ombrix/GetLatestScoreList?legalReferenceNumber=88&numberOfScores=15',
    headers: who,
    reply: { ...score, healthScore: '72' },
    gives: { ...score, healthScore: 72, benchmark: '' },
  },
  registerNewProfile: {
    call: registerNewProfile,
    sends: 'POST https://partner/api/v1/OmbrixActivity/RegisterNewProfile',
    headers: who,
    body: { clientProfileCode: 'U1', legalReferenceNumber: '88', organizationCode: 'Orvalis' },
    reply: { profileId: 'PR1' },
    gives: 'PR1',
  },
  requestDeviceLinkURL: {
    call: requestDeviceLinkURL,
    sends: 'POST https://partner/api/v1/OmbrixActivity/RequestDeviceLinkURL',
    headers: who,
    body: {
      clientProfileCode: 'U1',
      callerPageName: 'Kelo',
      organizationCode: 'Orvalis',
      returnUrl: 'https://product/dead-end',
    },
    reply: { redirectURL: 'https://partner/devices' },
    gives: 'https://partner/devices',
  },
  pushMeasures: {
    call: () => pushMeasures({ weight: 70, height: 172.4 }),
    sends: 'POST https://product/kelo-allegra-api/tsy/api/v1/Ombrix/ClientDataPush',
    headers: who,
    body: {
      legalReferenceNumber: '88',
      scheme: 'TSY',
      appVersion: '7',
      os: 'android',
      dataPushResults: [
        { resultDate: localDay(new Date()), keyValue: 'Weight', value: '70.0' },
        { resultDate: localDay(new Date()), keyValue: 'Height', value: '172.4' },
      ],
    },
    reply: { successStatus: true },
    gives: { status: 'accepted' },
  },
  getBmiInfo: {
    call: () => getBmiInfo({ weight: 70, height: 170 }),
    sends: 'POST https://product/v1/bmi/details/tsy',
    headers: who,
    body: {
      uid: '42',
      dependantCode: '00',
      idNumber: '88',
      appVersion: '7',
      os: 'android',
      countryCode: null,
      planNo: null,
      planName: null,
      scheme: 'TSY',
      bmi: null,
      weight: 70,
      height: 1.7,
    },
    reply: { bmiValue: 24.2, description: 'Healthy' },
    gives: { bmiValue: 24.2, description: 'Healthy' },
  },
});

testBadReplies({ 'asking for the score': getScore, 'registering a profile': registerNewProfile });

/** Replies to each operation by the last part of its address, and records the requests. */
function answer(replies: Record<string, readonly [body: unknown, status?: number]>, onAsked?: (what: string) => void) {
  return jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const what = /(\w+)(\?|$)/.exec(String(address))?.[1] ?? '';
    onAsked?.(what);
    const [body, status = 200] = replies[what] ?? ['', 404];
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  });
}
const asked = (fetched: ReturnType<typeof answer>) =>
  fetched.mock.calls.map(([address]) => /(\w+)(\?|$)/.exec(String(address))?.[1]);

test('registers once when two pages ask, and tries again until it works', async () => {
  const score = { GetLatestScoreList: [{ healthScore: 72 }] } as const;
  answer({ ...score, RegisterPatientForHealthScore: [{}] });
  await getScore();
  const fetched = answer({ ...score, RegisterPatientForHealthScore: [{ patientId: 'P1' }] }).mockClear();
  await Promise.all([getScore(), getScore()]);
  expect(asked(fetched)).toEqual(['RegisterPatientForHealthScore', 'GetLatestScoreList', 'GetLatestScoreList']);
  expect(JSON.parse(String(fetched.mock.calls[0]?.[1]?.body))).toEqual({
    legalReferenceNumber: '88',
    memberNumber: '1',
    consentFile: { fileName: 'consent.pdf', fileDataBase64: expect.any(String), mimeType: 'application/pdf' },
    firstName: 'Naledi',
    surname: 'Mokwena',
    dateOfBirth: '1988-04-12',
    gender: 'Female',
    medicalSchemeCode: 'TSY',
    beneficiaryNumber: '00',
  });

  for (const unusable of [{ healthScore: 'good' }, { error: 'No score' }]) {
    answer({ GetLatestScoreList: [unusable] });
    await expect(getScore()).rejects.toMatchObject({ outcome: 'unreadable' });
  }
});

test('an earlier score that cannot be read does not hide the present one', async () => {
  const history = [
    { healthScore: 72.5, dateCalculated: '2026-05-04' },
    { healthScore: '71' },
    { healthScore: 'good', dateCalculated: '04/05/2026' },
  ];
  answer({ GetLatestScoreList: [{ healthScore: 72, healthScoreHistory: history }] });
  expect(await getScore()).toMatchObject({
    healthScore: 72,
    healthScoreHistory: [
      { healthScore: 72.5, dateCalculated: '2026-05-04' },
      { healthScore: 71, dateCalculated: null },
      { healthScore: null, dateCalculated: null },
    ],
  });
});

test('no score is requested without an identity number', async () => {
  const fetched = answer({}).mockClear();
  Variables.primaryUser = new User({ id: 42 });
  await expect(getScore()).rejects.toMatchObject({ outcome: 'not found' });
  expect(fetched).not.toHaveBeenCalled();
});

test.each([
  ['', 409],
  ['{"error":"Profile with Organization Code already exists"}', 400],
])('a profile that already exists is accepted: %s %d', async (body, status) => {
  answer({ RegisterNewProfile: [body, status] });
  expect(await registerNewProfile()).toBe('exists');
});

test("the phone's health data is sent only after all steps of linking have worked", async () => {
  const platform = { api: [{ key: 'k', secret: 's', url: 'https://platform' }], RegisterProvider: [''] } as const;
  answer({ ...platform, RegisterNewProfile: ['', 500] });
  await expect(linkHealthKit()).rejects.toMatchObject({ outcome: 'refused' });
  expect(await healthKitLinked()).toBe(false);

  const fetched = answer({ ...platform, RegisterNewProfile: [{ profileId: 'PR1' }], AddReadings: [''] }).mockClear();
  await syncHealthKitData();
  expect(fetched).not.toHaveBeenCalled();
  await linkHealthKit();
  expect(await healthKitLinked()).toBe(true);

  const day = { from: new Date(2026, 4, 3), to: new Date(2026, 4, 4) };
  const steps: HealthReading = { kind: 'steps', value: 5000, unit: 'count', ...day };
  jest.mocked(health as Health).read.mockResolvedValue([steps]);
  await syncHealthKitData();
  expect(asked(fetched)).toEqual(['RegisterNewProfile', 'api', 'RegisterProvider', 'AddReadings']);
  expect(fetched.mock.calls[1]?.[1]?.body).toBe('env=prod');
  const [, request] = fetched.mock.lastCall ?? [];
  expect(new Headers(request?.headers).get('authorization')).toBe(`Basic ${btoa('k:s')}`);
  const told = { ...steps, from: '2026-05-03T00:00:00.000', to: '2026-05-04T00:00:00.000' };
  expect(JSON.parse(String(request?.body))).toEqual({ clientProfileCode: 'U1', readings: [told] });

  fetched.mockClear();
  jest.mocked(health as Health).read.mockImplementation(async () => {
    notifyMemberChange();
    return [steps];
  });
  void syncHealthKitData();
  await new Promise(setImmediate);
  expect(fetched).not.toHaveBeenCalled();
});

test.each([
  ['RegisterPatientForHealthScore', getScore],
  ['RegisterNewProfile', linkHealthKit],
  ['RegisterProvider', linkHealthKit],
])('a sign-out during %s stops the requests and leaves nothing for the next member', async (last, begin) => {
  const replies = {
    RegisterPatientForHealthScore: [{ patientId: 'P1' }],
    GetLatestScoreList: [{ healthScore: 72 }],
    RegisterNewProfile: [{ profileId: 'PR1' }],
    RegisterProvider: [''],
  } as const;
  const fetched = answer(replies, (what) => what === last && notifyMemberChange()).mockClear();
  void begin();
  await new Promise(setImmediate);
  expect(asked(fetched).at(-1)).toBe(last);
  expect(await SecureData.getData('_patientId')).toBeNull();
  expect(await healthKitLinked()).toBe(false);
});

test.each([
  [undefined, ['BMI'], false],
  [['bmi,weight', 'Glucose'], ['Weight', 'glucose'], false],
  [['bmi,weight', 'Glucose'], ['Weight'], true],
  [['bmi, weight'], ['weight'], true],
  [['bmi'], null, true],
])('if %j is required, a score based on %j is hidden: %p', (requiredBiometricDataPoints, names, hidden) => {
  Variables.config = { ombrixConfig: { requiredBiometricDataPoints } } as unknown as Config;
  const biometricDataPoints = names?.map((biometric) => ({ biometric, score: 1 })) ?? null;
  expect(HealthScoreDetail.fromMap({ healthScore: 72, biometricDataPoints }).hide).toBe(hidden);
});
