import type { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { slots } from '../../core/slots';
import { Variables } from '../../core/Variables';
import { startHealthRecord } from './startHealthRecord';
import { UserSetupService } from './UserSetupService';

jest.mock('../../core/platform/environment', () => ({ environment: { baseUrl: 'https://product' } }));

const member = {
  id: 7,
  memberNumber: '900',
  dependantCode: '01',
  uniquePersonId: 'U1',
  idNumber: '8804120000000',
  keloToken: 'token',
};

beforeEach(() => {
  slots.currentBeneficiary = () => null;
  Variables.config = { scheme: 'Tsy' } as Config;
  Variables.primaryUser = new User(member);
});

test('the record runs on for the same member, and begins anew for another one', () => {
  const record = startHealthRecord();
  expect(startHealthRecord()).toBe(record);

  Variables.primaryUser = new User({ ...member, dependantCode: '02', keloToken: 'other' });
  expect(startHealthRecord()).not.toBe(record);
});

test.each(['memberNumber', 'dependantCode', 'uniquePersonId', 'keloToken'])(
  'it does not start without %s',
  (missing) => {
    Variables.primaryUser = new User({ ...member, [missing]: null });
    expect(startHealthRecord()).toBeNull();
  },
);

test('its wishes lead to pages of the app', () => {
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  const callbacks = startHealthRecord()?.callbacks;
  callbacks?.connectWearableDeviceFunction();
  callbacks?.connectToSupportFunction();
  callbacks?.completeQuestionnaire();
  expect(push.mock.calls.flat()).toEqual([
    '/link-wearable',
    '/medical-aid-support',
    '/questionnaire-page-v2?questionnaireId=lifestylequestionbot&&fromPHROnboarding=true',
  ]);
  expect(UserSetupService.userSetup.latest).toEqual({ doneQuestionnaireStatus: false, linkedWearableStatus: true });
});
