import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { Task } from '../useTask';
import { LoadingPage } from './LoadingPage';
import { LoadingWidget } from './LoadingWidget';

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
  jest.useFakeTimers();
});
afterAll(() => jest.useRealTimers());

const later = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const isSaid = (text: string) => screen.queryByLabelText(text) !== null;

test('waits in a row share one spinner, and none appears after a wait has ended', async () => {
  const task = new Task();
  const { loading } = task;
  loading.setValue('Signing in');
  const view = (next: ReactNode) => (
    <>
      <LoadingPage task={task}>{null}</LoadingPage>
      {next}
    </>
  );
  const { rerender } = await render(view(null));
  await later(450);
  expect(isSaid('Signing in')).toBe(true);
  await act(() => loading.setValue(null));
  await later(200);
  await rerender(view(<LoadingWidget text="Opening the home" />));
  expect(isSaid('Opening the home')).toBe(true);

  await rerender(view(null));
  await later(1_000);
  await act(() => loading.setValue('Saving'));
  await later(350);
  await act(() => loading.setValue(null));
  await later(150);
  expect(isSaid('Saving')).toBe(false);
});

test.each([
  ['run', 1],
  ['commit', 0],
] as const)('only a task that can be cancelled has a cancel button: %s', async (way, times) => {
  const task = new Task();
  await render(
    <LoadingPage task={task} cancellable>
      {null}
    </LoadingPage>,
  );
  await act(() => void task[way](() => new Promise(() => {}), 'Saving').catch(() => {}));
  await later(1_000);
  expect(screen.queryAllByRole('button', { name: 'Cancel' })).toHaveLength(times);
});
