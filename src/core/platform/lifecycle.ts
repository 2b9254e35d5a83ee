import { AppState } from 'react-native';

/**
 * The JavaScript engine remembers the time zone, and reads it anew only for a date that it has forgotten. So this asks for
 * more dates than it remembers.
 */
function readTimeZone(): void {
  for (let year = 1970; year < 2037; year += 1) new Date(year, 0).getHours();
}

// The first listener, so that all others plan in the new time zone after a journey.
AppState.addEventListener('change', (state) => state === 'active' && readTimeZone());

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

const isInForeground = (): boolean => AppState.currentState !== 'background';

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
