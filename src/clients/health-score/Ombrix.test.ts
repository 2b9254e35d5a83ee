import type { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { Api } from '../../core/http/Api';
import { httpGet, httpPost } from '../../core/http/http';
import { User } from '../../core/models/User';
import { memberChanges } from '../../core/session';
import { slots } from '../../core/slots';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { HealthScoreDetail } from './HealthScoreDetail';
import { Ombrix } from './Ombrix';

jest.mock('../../core/http/http');
const get = jest.mocked(httpGet);
const post = jest.mocked(httpPost);
beforeEach(async () => {
  jest.resetAllMocks();
  jest.spyOn(Api, 'apiPost').mockResolvedValue('{"token":"partner-1"}');
  slots.currentBeneficiary = () => '00';
  Variables.config = { scheme: 'TSY', zazazuzBaseUrlProduction: 'https://partner', ombrixConfig: {} } as Config;
  Variables.primaryUser = new User({ id: 7, idNumber: '8804120000000', keloToken: 'token' });
  memberChanges();
  await SecureData.clearData();
});

test('a member is registered once; a failed fetch leaves the last score, and the next member sees none', async () => {
  post.mockResolvedValueOnce(reply({})).mockResolvedValueOnce(reply({ patientId: 'P1' }));
  get.mockResolvedValue(reply({ healthScore: 72 }));
  for (const _ of [1, 2, 3]) await Ombrix.getLatestScoreList();
  expect(post).toHaveBeenCalledTimes(2);
  expect(get).toHaveBeenCalledWith(
    'https://partner/api/v1/Ombrix/GetLatestScoreList?legalReferenceNumber=8804120000000&numberOfScores=15',
    expect.anything(),
  );

  get.mockResolvedValue(reply({}, 404));
  expect(await Ombrix.getLatestScoreList()).toBeNull();
  get.mockResolvedValue(reply({ healthScoreHistory: [{ healthScore: 7.5 }] }));
  expect(await Ombrix.getLatestScoreList()).toBeNull();
  expect(Ombrix.healthScoreObserver.latest).toMatchObject({ healthScore: 72, benchmark: '', healthScoreHistory: null });

  memberChanges();
  expect(Ombrix.healthScoreObserver.latest).toBeNull();
});

test('nobody is asked about without an identity number', async () => {
  Variables.primaryUser = new User({ id: 7 });
  expect(await Ombrix.getLatestScoreList()).toBeNull();
  expect(get).not.toHaveBeenCalled();
});

test.each([
  [undefined, ['BMI'], false],
  [['bmi,weight', 'Glucose'], ['Weight', 'glucose'], false],
  [['bmi,weight', 'Glucose'], ['Weight'], true],
  [['bmi, weight'], ['weight'], true],
  [['bmi'], null, true],
])('where %j must be known, a score that rests on %j is hidden: %p', (requiredBiometricDataPoints, names, hidden) => {
  Variables.config = { ombrixConfig: { requiredBiometricDataPoints } } as unknown as Config;
  const biometricDataPoints = names?.map((biometric) => ({ biometric, score: 1 })) ?? null;
  expect(HealthScoreDetail.fromMap({ biometricDataPoints }).hide).toBe(hidden);
});
