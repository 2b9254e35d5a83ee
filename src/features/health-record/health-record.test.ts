import { notifyMemberChange } from '../../core/session';
import { TempData } from '../../core/stores/TempData';
import { filledShareOf } from './dashboard/HeartAnimation';
import { measurement } from './history/ScreeningValues';
import { UserSetupService } from './UserSetupService';
import { getSharedPreferences, remember } from './WrapperScreenState';

jest.mock('../../clients/health-record/report', () => ({ getReportPDF: jest.fn() }));
jest.mock('../../core/files/share', () => ({ shareFile: jest.fn() }));

test.each([
  [null, 0],
  [4, 0],
  [5, 0.05],
  [72, 0.7],
  [100, 1],
  [101, 0],
  [-1, 0],
])('a score of %p fills %d of the heart', (score, share) => {
  expect(filledShareOf(score)).toBe(share);
});

test("shows each first screen until the member has finished it, and again if the phone can't read that she has", async () => {
  await TempData.clear();
  expect(await getSharedPreferences()).toBe('onboarding');
  await remember('onboardingSeen');
  expect(await getSharedPreferences()).toBe('setup');
  await remember('initialSetupSeen');
  expect(await getSharedPreferences()).toBe('homeScreen');
  jest.spyOn(TempData, 'get').mockRejectedValue(new Error('The disk is full'));
  expect(await getSharedPreferences()).toBe('onboarding');
});

test.each([
  [['120/', '80', 'mmHg'], '120/80mmHg'],
  [['Not Captured', '80', 'mmHg'], 'Not Captured'],
])('%j is shown as %s', ([value = '', ...rest], shown) => {
  expect(measurement(value, ...rest)).toBe(shown);
});

test('the next member starts without an answered questionnaire or a linked device', () => {
  UserSetupService.updateUserSetup({ doneQuestionnaireStatus: true });
  notifyMemberChange();
  expect(UserSetupService.userSetup.latest).toEqual({ doneQuestionnaireStatus: false, linkedWearableStatus: false });
});
