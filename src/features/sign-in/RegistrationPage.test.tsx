import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { RegistrationPage } from './RegistrationPage';

const fill = async (answers: Record<string, string>) => {
  for (const [label, text] of Object.entries(answers))
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  await fireEvent.press(await screen.findByRole('button', { name: 'Next' }));
};
const account = { 'Email address': 'amo@example.co.za', Password: 'Karoo-2027', 'Confirm password': 'Karoo-2027' };

test('"back" is no answer to the question about partners', async () => {
  Variables.config = Config.fromMap({ ...edition, veltConfig: { authMode: 'legacy' } });
  const asked = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  await render(<RegistrationPage />);
  await fill(account);
  await waitFor(() => expect(asked).toHaveBeenCalled());
  await act(() => new Promise(setImmediate));
  expect(screen.getByLabelText('Email address')).toBeVisible();
});

test('a new member who declines to remove the data of another learns that her account is ready', async () => {
  Variables.config = Config.fromMap({ ...edition, veltConfig: { authMode: 'legacy' } });
  await TempData.save('userId', '42');
  await SecureData.saveData('chats', 'private');
  const person = { ID: '43', userType: '0', Name: 'Amo', MSISDN: '0840001234', keloToken: 'secret' };
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (address) =>
      Response.json(String(address).includes('/user/') ? { response: JSON.stringify(person) } : {}),
    );
  const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});
  const told: string[] = [];
  jest.spyOn(Nav, 'push').mockImplementation(async (name: string, page) => {
    if (name !== '/alert') return false;
    told.push((page as { props: { title: string } }).props.title);
    return 1;
  });

  await render(<RegistrationPage />);
  await fill(account);
  await fill({ 'Mobile number': '0840001234', 'ID or passport number': '0001010000000' });
  await fill({ OTP: '12345' });
  await waitFor(() => expect(close).toHaveBeenCalled());
  expect(told).toEqual(['Sign in on this phone?', 'Your account is ready']);
  expect(Variables.primaryUser).toBeNull();
});
