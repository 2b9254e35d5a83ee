import { AppState } from 'react-native';

/**
 * Tells when the app goes to the background and when it returns from there. On an iPhone a system question only makes it
 * inactive: that is neither. On Android each question, picker and camera is an absence, so nothing that asks may begin
 * with a return. Answers the way to stop listening.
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

export const isInView = (): boolean => AppState.currentState !== 'background';

/** Ends once the member can see the app. */
export function untilInView(): Promise<void> {
  if (isInView()) return Promise.resolve();
  return new Promise((seen) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      seen();
    });
  });
}

/** Runs a work again and again, but not in the background; on the way back at once. Answers the way to stop. */
export function repeat(work: () => void, interval: number): () => void {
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
