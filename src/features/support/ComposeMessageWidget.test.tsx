import { fireEvent, render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { openFileExplorer } from '../../core/files/openFileExplorer';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { ComposeMessageWidget } from './ComposeMessageWidget';

jest.mock('../../core/files/openFileExplorer');

test('reports an unreadable file and keeps the earlier attachment', async () => {
  Variables.config = Config.fromMap(appConfig);
  // "Files".
  jest.spyOn(AlertPage, 'show').mockResolvedValue(2);
  const told = jest.spyOn(AlertPage, 'showFailure').mockResolvedValue(0);
  const open = jest.mocked(openFileExplorer);
  open.mockResolvedValueOnce({ name: 'scan.pdf', extension: 'pdf', bytes: new Uint8Array() });
  open.mockRejectedValueOnce(new Error('Gone'));
  await render(<ComposeMessageWidget onSend={async () => {}} />);
  for (const _ of [1, 2]) await fireEvent.press(screen.getByRole('button', { name: 'Attach a file' }));
  expect(told.mock.calls.map(([title]) => title)).toEqual(['File not read']);
  expect(screen.getByText('scan.pdf')).toBeOnTheScreen();
});
