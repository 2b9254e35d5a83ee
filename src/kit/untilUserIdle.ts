import { isTapOnItsWay, timeOfBack } from '../core/tapOnItsWay';
import { pause } from '../core/utils';

/** After this pause the member has finished her word, or is done with what she has closed. */
const PAUSE = 2_000;
const LOOK_EVERY = 200;
/** The shortest time in which a finger gets from the keyboard to the page. */
const WAY = 300;

let lastLetter = Number.NEGATIVE_INFINITY;
let lastAct = lastLetter;
let openDialogs = 0;

/** Every text field calls this at each change. */
export function noteTyping(): void {
  lastLetter = performance.now();
  lastAct = lastLetter;
}

/** Whether the member's finger must still be on the keyboard. */
export const isTyping = (): boolean => performance.now() - lastLetter < WAY;

/** Every dialog and every call uses this while it is open. Returns a function that ends it. */
export function preventInterruption(): () => void {
  openDialogs += 1;
  return () => {
    openDialogs -= 1;
    lastAct = performance.now();
  };
}

const isBusy = (): boolean =>
  openDialogs > 0 || isTapOnItsWay() || performance.now() - Math.max(lastAct, timeOfBack()) < PAUSE;

/**
 * For a page that opens by itself: resolves once nobody is typing or going back, no page is on its way, and no dialog or
 * call is open. Otherwise the member would lose a half-typed word, the page that she has tapped, the text in a dialog, or
 * the sight of her doctor, or close the page unread.
 */
export async function untilUserIdle(): Promise<void> {
  while (isBusy()) await pause(LOOK_EVERY);
}
