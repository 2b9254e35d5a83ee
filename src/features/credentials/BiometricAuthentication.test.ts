import { biometrics } from '../../core/platform/biometrics';
import { BiometricAuthentication } from './BiometricAuthentication';

let mockOS = '';
jest.mock('../../core/getOS', () => ({ getOS: () => mockOS }));

const prompt = jest.spyOn(biometrics, 'authenticate').mockResolvedValue(true);

test.each([
  ['ios', true, ['fingerprint', 'face'], 'face'],
  ['ios', true, ['fingerprint'], 'fingerprint'],
  ['ios', true, [], null],
  ['android', true, ['face'], 'fingerprint'],
  ['android', false, [], null],
  ['', false, [], null],
] as const)('"%s" with a sensor: %p, enrolled: %p', async (os, hasHardware, kinds, expected) => {
  mockOS = os;
  prompt.mockClear();
  jest.spyOn(biometrics, 'hasHardware').mockResolvedValue(hasHardware);
  jest.spyOn(biometrics, 'enrolledKinds').mockResolvedValue([...kinds]);
  expect(await BiometricAuthentication.getBiometricType()).toBe(expected);
  // Without set-up biometrics the prompt must not open.
  expect(await BiometricAuthentication.authenticate()).toBe(expected !== null);
  expect(prompt).toHaveBeenCalledTimes(expected === null ? 0 : 1);
});
