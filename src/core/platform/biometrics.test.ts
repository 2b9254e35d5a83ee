import { authenticateAsync } from 'expo-local-authentication';
import { Alert, Linking } from 'react-native';
import type { Biometrics } from './biometrics';

jest.mock('expo-local-authentication', () => ({ authenticateAsync: jest.fn(), AuthenticationType: {} }));
const { biometrics } = jest.requireActual<{ biometrics: Biometrics }>('./biometrics');

const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
const check = (error: 'not_enrolled' | 'user_cancel' | 'lockout') => {
  jest.mocked(authenticateAsync).mockResolvedValueOnce({ success: false, error });
  return biometrics.authenticate({
    title: 'Who is it?',
    cancelLabel: 'cancel',
    settings: { title: 'Set it up', label: 'settings' },
  });
};

test('a phone without biometrics or a passcode offers its settings; other failures do not', async () => {
  const settings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  expect(await check('user_cancel')).toBe(false);
  await expect(check('lockout')).rejects.toThrow('lockout');
  expect(alert).not.toHaveBeenCalled();

  expect(await check('not_enrolled')).toBe(false);
  const [title, , buttons] = alert.mock.lastCall ?? [];
  expect([title, buttons?.map(({ text }) => text)]).toEqual(['Set it up', ['cancel', 'settings']]);
  buttons?.[1]?.onPress?.();
  expect(settings).toHaveBeenCalled();
});
