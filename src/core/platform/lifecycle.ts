import { AppState } from 'react-native';

/**
 * Calls back when the app goes to the background and when it returns. On iOS a system dialog only makes the app
 * inactive, which is neither. On Android every permission dialog, picker and camera sends it to the background, so
 * never open one on a return: it would open again and again. Returns a function that stops listening.
 */
export function listenToLifecycle(moved: (to: 'background' | 'foreground') => void): () => void {
  let away = false;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') {
      away = true;
      moved('background');
    } else if (state === 'active' && away) {
      away = false;
      moved('foreground');
    }
  });
  return () => subscription.remove();
}

export const isInForeground = (): boolean => AppState.currentState !== 'background';

/** Resolves when the member can see the app. */
export function untilForeground(): Promise<void> {
  if (isInForeground()) return Promise.resolve();
  return new Promise((seen) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      seen();
    });
  });
}

/**
 * Repeats work at an interval, but not in the background; on the return it runs at once. Returns a function that stops
 * it.
 */
export function poll(work: () => void, interval: number): () => void {
  let timer = setInterval(work, interval);
  const stopListening = listenToLifecycle((to) => {
    clearInterval(timer);
    if (to === 'background') return;
    work();
    timer = setInterval(work, interval);
  });
  return () => {
    clearInterval(timer);
    stopListening();
  };
}
