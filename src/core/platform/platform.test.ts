import { AppState, type AppStateStatus, Linking } from 'react-native';
import { listenToLifecycle, poll } from './lifecycle';
import { links } from './links';
import { loadOnce } from './loadOnce';

test('a load is shared by all callers, and retried after a failure', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('locked')).mockResolvedValue('key');
  const key = loadOnce(load);
  await expect(Promise.all([key(), key()])).rejects.toThrow('locked');
  expect(await Promise.all([key(), key()])).toEqual(['key', 'key']);
  expect(load).toHaveBeenCalledTimes(2);
});

const listen = jest.spyOn(AppState, 'addEventListener');
const change = (state: AppStateStatus): void => {
  const listener = listen.mock.lastCall?.[1] as typeof change | undefined;
  listener?.(state);
};

test('only a change from background to active counts as a return', () => {
  const moves: string[] = [];
  listenToLifecycle((to) => moves.push(to));
  for (const state of ['inactive', 'active', 'inactive', 'background', 'inactive', 'active'] as const) change(state);
  expect(moves).toEqual(['background', 'foreground']);
});

test('repeated work pauses in the background, and runs at once on the return', () => {
  jest.useFakeTimers();
  const work = jest.fn();
  const stop = poll(work, 1000);
  const worked = (time: number) => {
    work.mockClear();
    jest.advanceTimersByTime(time);
    return work.mock.calls.length;
  };
  expect(worked(2000)).toBe(2);
  change('background');
  expect(worked(3_600_000)).toBe(0);
  change('active');
  expect(work).toHaveBeenCalledTimes(1);
  expect(worked(2000)).toBe(2);
  stop();
  expect(worked(2000)).toBe(0);
});

test('a link opens only the browser, the dialler or the mail app; a number is dialled without its spaces', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  for (const link of ['javascript:alert(1)', 'intent://scan', 'file:///data'])
    await expect(links.open(link)).rejects.toThrow();
  expect(open).not.toHaveBeenCalled();
  await links.open('tel:0860 123 456');
  expect(open).toHaveBeenCalledWith('tel:0860123456');
});
