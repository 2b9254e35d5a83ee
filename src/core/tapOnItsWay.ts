import { BackHandler, Platform } from 'react-native';
import { Observer } from './Observer';
import { forMember, onMemberChange } from './session';
import { SPINNER_DELAY } from './spinnerDelay';

type Back = () => void;

/** After this long a tap shows a spinner. A page of the route table opens before that, with a skeleton of its own. */
const SLOW = SPINNER_DELAY + 100;

/** Takes back the last tap; null once its page has opened. */
let cancelTap: Back | null = null;
let wentBackAt = Number.NEGATIVE_INFINITY;

/** The same once the wait is long: the app then shows a spinner with a cancel button. */
export const slowTap = new Observer<Back | null>(null);

/** Whether the page of the member's last tap is still on its way. */
export const isTapOnItsWay = (): boolean => cancelTap !== null;

/** Call it when another page opens, or another tap begins: the page that was on its way must not cover it. */
export const takeBackTap = (): void => cancelTap?.();
onMemberChange(takeBackTap);

/** For every "back" of the member. If the page of her last tap is on its way, she takes back the tap instead. */
export function goBack(back: Back): void {
  wentBackAt = performance.now();
  (cancelTap ?? back)();
}

/** When the member last went "back" by herself, in the time of `performance.now()`. */
export const timeOfBack = (): number => wentBackAt;

/**
 * Waits for what a tap needs before its page can open, such as code. Resolves to null if the member goes back or taps
 * something else meanwhile: then nothing may open.
 */
export function prepare<T>(load: () => Promise<T>): Promise<T | null> {
  takeBackTap();
  const { promise: takenBack, resolve } = Promise.withResolvers<null>();
  const cancel = () => {
    end();
    resolve(null);
  };
  const timer = setTimeout(() => slowTap.setValue(cancel), SLOW);
  // On the first page Android's back key would leave the app.
  const presses =
    Platform.OS === 'android' &&
    BackHandler.addEventListener('hardwareBackPress', () => {
      goBack(cancel);
      return true;
    });
  const end = () => {
    clearTimeout(timer);
    if (presses) presses.remove();
    if (cancelTap === cancel) cancelTap = null;
    if (slowTap.latest === cancel) slowTap.setValue(null);
  };
  cancelTap = cancel;
  return forMember(() => Promise.race([load().finally(end), takenBack]));
}

/** A function whose code loads when a tap calls it. It returns null if the member goes back meanwhile. */
export const loadedOnTap =
  <Asked extends unknown[], Answer>(load: () => Promise<(...asked: Asked) => Answer>) =>
  async (...asked: Asked) =>
    (await (await prepare(load))?.(...asked)) ?? null;
