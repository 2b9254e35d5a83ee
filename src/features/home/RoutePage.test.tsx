import { fireEvent, render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { changeState } from '../../core/AppStatus';
import { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { Nav } from '../../core/Nav';
import { files } from '../../core/platform/files';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { MainBloc } from './MainBloc';
import { RoutePage } from './RoutePage';

test('a failed start can be retried', async () => {
  Variables.config = Config.fromMap(appConfig);
  const init = jest.spyOn(MainBloc.instance, 'init').mockRejectedValueOnce(new Error('no connection'));
  await render(<RoutePage />);

  init.mockImplementation(async () => changeState('isLoggedOut'));
  await fireEvent.press(await screen.findByRole('button', { name: 'Reload' }));
  expect(await screen.findByText('Have we met before?')).toBeOnTheScreen();
});

test('shows the menu with the sign-out on any home page', async () => {
  Variables.config = Config.fromMap({ ...appConfig, homeModule: '/support' });
  injected.loadRoutes = async () => ({ '/support': async () => () => <AppBarWidget title="Care" /> });
  await Nav.load('/support');
  changeState('isLoggedIn');
  await render(<RoutePage />);
  expect(await screen.findByRole('heading', { name: 'Care' })).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: 'Menu' }));
  expect(screen.getByText('Profile and settings')).toBeOnTheScreen();
});

test('a start removes documents that were left behind, and what earlier versions stored of replies', async () => {
  const letter = await files.write('letter.pdf', new Uint8Array());
  await SecureData.saveData('cache', '{}');
  await render(<RoutePage />);
  jest.mocked(whenIdle).mock.lastCall?.[0]();
  await expect(files.read(letter)).rejects.toThrow();
  expect(await SecureData.getData('cache')).toBeNull();
});
