import { act, render, waitFor } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { identity } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { BiometricAuthentication } from './BiometricAuthentication';
import { PasswordForm } from './PasswordForm';

const stored = { email: 'naledi@example.co.za', username: 'naledi', dependantCode: '00', pass: 'Protea' };

/** The signed-in person. The phone has stored Naledi's password. */
const people = {
  Naledi: { email: 'Naledi@example.co.za', username: 'Naledi', code: '00' },
  Themba: { email: 'themba@example.co.za', username: 'themba', code: '00' },
  // A family may share one user name at the administrator.
  Amo: { email: null, username: 'naledi', code: '02' },
} as const;

test.each([
  ['Naledi', 'soap', 1],
  ['Themba', 'soap', 0],
  ['Amo', 'soap', 0],
  ['Naledi', 'sso', 1],
  ['Themba', 'sso', 0],
  ['Amo', 'sso', 0],
] as const)(
  'sends the stored password only for the account that it belongs to: %s, %s',
  async (name, authMode, sent) => {
    const { email, username, code } = people[name];
    const ssoConfig = { useSingleSignOn: authMode === 'sso' };
    Variables.config = Config.fromMap({ ...edition, ssoConfig, veltConfig: { ...edition.veltConfig, authMode } });
    Variables.primaryUser = new User({ id: 1, emailAddress: email });
    identity.userName = username;
    identity.dependantCode = code;
    await SecureData.saveData('credentials', JSON.stringify(stored));
    const check = jest.spyOn(BiometricAuthentication, 'authenticate').mockClear().mockResolvedValue(true);
    const fetched = jest
      .spyOn(globalThis, 'fetch')
      .mockClear()
      .mockReturnValue(new Promise(() => {}));

    await render(<PasswordForm useBiometrics title="Confirm" label="Go on" styleKey="App" onConfirmed={() => {}} />);
    await act(() => new Promise(setImmediate));
    const bodies = fetched.mock.calls.map(([, request]) => String(request?.body));
    expect(bodies.filter((body) => body.includes('Protea'))).toHaveLength(sent);
    expect(check).toHaveBeenCalledTimes(sent);
  },
);

test.each([
  ['h.e30.s', 1],
  ['h.e30', 0],
])('the sign-in with the token "%s" confirms the password %d times', async (token, times) => {
  Variables.config = Config.fromMap({ ...edition, ssoConfig: { useSingleSignOn: true } });
  Variables.primaryUser = new User({ id: 1, emailAddress: stored.email });
  await SecureData.saveData('credentials', JSON.stringify(stored));
  jest.spyOn(BiometricAuthentication, 'authenticate').mockResolvedValue(true);
  const fetched = jest.spyOn(globalThis, 'fetch').mockClear().mockResolvedValue(Response.json({ token }));
  const confirmed = jest.fn();
  await render(<PasswordForm useBiometrics title="Confirm" label="Go on" styleKey="App" onConfirmed={confirmed} />);
  await waitFor(() => expect(fetched).toHaveBeenCalled());
  await act(() => new Promise(setImmediate));
  expect(confirmed).toHaveBeenCalledTimes(times);
});
