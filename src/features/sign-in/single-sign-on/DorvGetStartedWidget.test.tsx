import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { Config } from '../../../core/config/Config';
import { injected } from '../../../core/injected';
import { Nav } from '../../../core/Nav';
import { biometrics } from '../../../core/platform/biometrics';
import { notifyMemberChange } from '../../../core/session';
import { SecureData } from '../../../core/stores/SecureData';
import { TempData } from '../../../core/stores/TempData';
import { stringToBase64 } from '../../../core/utils';
import { Variables } from '../../../core/Variables';
import { DorvGetStartedWidget } from './DorvGetStartedWidget';

const token = `e30.${stringToBase64(JSON.stringify({ user_id: 'u2', userId: 43, firstName: 'Themba' }))}.s`;

test.each([
  ['is offered the biometric sign-in', 0, ['/who-are-you', '/alert', '/biometric-sign-in'], 43],
  ['leaves nothing when she declines to remove the data of another', 1, ['/who-are-you', '/alert'], undefined],
])('a member who signs in %s', async (_, answer, pages, id) => {
  Variables.config = Config.fromMap(edition);
  notifyMemberChange();
  await TempData.save('userId', 'u1');
  await SecureData.saveData('chats', 'private');
  jest.spyOn(biometrics, 'hasHardware').mockResolvedValue(true);
  jest.spyOn(biometrics, 'enrolledKinds').mockResolvedValue(['face']);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ idToken: token }));
  const opened: string[] = [];
  jest.spyOn(Nav, 'push').mockImplementation(async (name: string) => {
    opened.push(name);
    if (name === '/alert') return answer;
    return name === '/who-are-you' ? { token, email: 'themba@example.co.za', password: 'Protea' } : null;
  });
  await render(<DorvGetStartedWidget />);
  await fireEvent.press(screen.getByRole('button', { name: /^Get started/ }));
  await waitFor(() => expect(opened).toEqual(pages));
  await new Promise(setImmediate);
  expect(opened).toEqual(pages);
  expect(Variables.primaryUser?.id).toBe(id);
});

test('"Get started" takes back a tap on "Help" whose page is on its way', async () => {
  Variables.config = Config.fromMap(edition);
  const code = Promise.withResolvers<string>();
  const opened: string[] = [];
  jest.spyOn(Nav, 'push').mockImplementation(async (name: string) => void opened.push(name) as never);
  injected.openSupport = () => void Nav.prepare(() => code.promise).then((page) => page && opened.push(page));
  await render(<DorvGetStartedWidget />);
  await fireEvent.press(screen.getByRole('button', { name: /^Help/ }));
  jest.spyOn(TempData, 'get').mockImplementationOnce(async () => {
    code.resolve('/support');
    await new Promise(setImmediate);
    return null;
  });
  await fireEvent.press(screen.getByRole('button', { name: /^Get started/ }));
  await waitFor(() => expect(opened).toContain('/who-are-you'));
  expect(opened).toEqual(['/who-are-you']);
});
