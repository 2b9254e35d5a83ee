import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { identity, notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { saveUser } from '../accounts';
import { Credentials } from './biometricSignIn';
import { confirmation } from './confirmation';
import { EditEmailAddressPage } from './DorvEmailResetPage';
import { OrvalisAuth } from './OrvalisAuth';

jest.mock('../../core/platform/lifecycle', () => ({ listenToLifecycle: jest.fn(), untilForeground: async () => {} }));

Variables.config = Config.fromMap(edition);
injected.isDPM = () => false;
jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
const close = jest.spyOn(Nav, 'close').mockImplementation();
const signIn = (id: number, emailAddress: string) => {
  notifyMemberChange();
  void saveUser(new User({ id, userType: 0, emailAddress, memberNumber: '004127758', idNumber: '88' }));
};
const submit = async (label: string, text: string) => {
  await fireEvent.changeText(screen.getByLabelText(label), text);
  await fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
};

beforeEach(async () => {
  close.mockClear();
  signIn(42, 'naledi@example.co.za');
  confirmation.credentials = new Credentials({ pass: 'Protea' });
  await SecureData.saveData('credentials', '{"pass":"Protea"}');
});

test.each([
  ['with it', true, 'Please login with your new email address\nmokwena@example.co.za', null],
  ['with a user name', false, 'mokwena@example.co.za', '{"pass":"Protea"}'],
])('changes the e-mail address of a member who signs in %s', async (_, useSingleSignOn, told, kept) => {
  Variables.config = Config.fromMap({ ...edition, ssoConfig: { useSingleSignOn } });
  // Her token didn't tell the dependant code. Without it the change could reach another person of the family.
  const person = { BeneficiaryNumber: '01', IDNumber: '88', contacts: {}, address: {}, name: { official: {} } };
  const fetched = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => Response.json({ success: true, beneficiaries: [person] }));
  await render(<EditEmailAddressPage />);
  await submit('Enter new email address', 'mokwena@example.co.za');
  await waitFor(() => expect(close).toHaveBeenCalled());
  expect(JSON.parse(String(fetched.mock.lastCall?.[1]?.body)).b2cData).toMatchObject({ dependantCode: '01' });
  expect(Variables.primaryUser?.emailAddress).toBe('mokwena@example.co.za');
  expect([confirmation.credentials, await SecureData.getData('credentials')]).toEqual([null, kept]);
  expect(AlertPage.show).toHaveBeenLastCalledWith('Email updated', told, expect.anything());
});

test('after a refusal the old address and the stored credentials still serve', async () => {
  identity.dependantCode = '00';
  const told = jest.mocked(AlertPage.show).mockClear();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ error: 'This address is taken' }));
  await render(<EditEmailAddressPage />);
  await submit('Enter new email address', 'mokwena@example.co.za');
  await waitFor(() =>
    expect(told).toHaveBeenCalledWith('Error', 'This address is taken', expect.anything(), expect.anything()),
  );
  expect(Variables.primaryUser?.emailAddress).toBe('naledi@example.co.za');
  expect(await SecureData.getData('credentials')).toBe('{"pass":"Protea"}');
});

test('a late answer does not change the address of the next member, who has to confirm her own account', async () => {
  identity.dependantCode = '00';
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    signIn(43, 'themba@example.co.za');
    return Response.json({ success: true });
  });
  const { unmount } = await render(<EditEmailAddressPage />);
  await submit('Enter new email address', 'mokwena@example.co.za');
  await new Promise(setImmediate);
  expect(Variables.primaryUser?.emailAddress).toBe('themba@example.co.za');
  await unmount();

  confirmation.credentials = new Credentials({ pass: 'Protea' });
  signIn(42, 'naledi@example.co.za');
  await render(<EditEmailAddressPage />);
  expect(screen.getByLabelText('Password')).toBeVisible();
});

test('asks for the password again after the app was in the background, and keeps what was typed', async () => {
  const { unmount } = await render(<EditEmailAddressPage />);
  expect(screen.queryByLabelText('Password')).toBeNull();
  const address = 'Enter new email address';
  await fireEvent.changeText(screen.getByLabelText(address), 'mokwena@');
  for (const to of ['background', 'foreground'] as const)
    await act(() => jest.mocked(listenToLifecycle).mock.calls.forEach(([moved]) => void moved(to)));
  expect(screen.queryByLabelText(address)).toBeNull();
  jest.spyOn(OrvalisAuth, 'login').mockResolvedValue(undefined as never);
  await fireEvent.changeText(screen.getByLabelText('Password'), 'Protea');
  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  expect(await screen.findByLabelText(address)).toHaveProp('value', 'mokwena@');
  confirmation.credentials = null;
  await unmount();
  await render(<EditEmailAddressPage />);
  expect(screen.getByLabelText('Password')).toBeVisible();
});
