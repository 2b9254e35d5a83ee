import { TempData } from '../../core/stores/TempData';
import { shareOf } from './dashboard/HeartAnimation';
import { getSharedPreferences, remember } from './WrapperScreenState';

test.each([
  [null, 0],
  [4, 0],
  [5, 0.05],
  [72, 0.7],
  [100, 1],
  [101, 0],
  [-1, 0],
])('a score of %p fills the heart up to %d', (score, share) => {
  expect(shareOf(score)).toBe(share);
});

test('each first screen is shown until the member has been through it, or the phone cannot remember', async () => {
  await TempData.clear();
  expect(await getSharedPreferences()).toBe('onboarding');
  await remember('onboardingSeen');
  expect(await getSharedPreferences()).toBe('setup');
  await remember('initialSetupSeen');
  expect(await getSharedPreferences()).toBe('homeScreen');
  jest.spyOn(TempData, 'get').mockRejectedValue(new Error('The disk is full'));
  expect(await getSharedPreferences()).toBe('onboarding');
});
