import { AppState, type AppStateStatus } from 'react-native';
import { listenToLifecycle } from './lifecycle';
import { remembered } from './remembered';

test('a load is shared by all who ask, and tried again after a failure', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('locked')).mockResolvedValue('key');
  const key = remembered(load);
  await expect(Promise.all([key(), key()])).rejects.toThrow('locked');
  expect(await Promise.all([key(), key()])).toEqual(['key', 'key']);
  expect(load).toHaveBeenCalledTimes(2);
});

test('only the way back from the background is a return', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const moves: string[] = [];
  listenToLifecycle((to) => moves.push(to));
  const change = listen.mock.lastCall?.[1] as (state: AppStateStatus) => void;
  for (const state of ['inactive', 'active', 'inactive', 'background', 'inactive', 'active'] as const) change(state);
  expect(moves).toEqual(['background', 'foreground']);
});
