import { act, fireEvent, render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { openFileExplorer } from '../../core/files/openFileExplorer';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { ComposeMessageWidget } from './ComposeMessageWidget';

jest.mock('../../core/files/openFileExplorer');

beforeEach(() => {
  Variables.config = Config.fromMap(appConfig);
});

test('nothing opens over a half-written message', async () => {
  jest.useFakeTimers();
  const opened = jest.fn();
  await render(<ComposeMessageWidget onSend={async () => {}} />);
  await fireEvent.changeText(screen.getByLabelText(/^Type a message/), 'I have a');
  void untilUserIdle().then(opened);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(opened).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect(opened).toHaveBeenCalled();
  jest.useRealTimers();
});

test('reports an unreadable file and keeps the earlier attachment', async () => {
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
