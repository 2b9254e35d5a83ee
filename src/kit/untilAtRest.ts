import { pause } from '../core/utils';

/** Whoever pauses for so long has ended a word, and nothing follows any more on what she has closed. */
const PAUSE = 2_000;
const LOOK_EVERY = 200;

let lastAct = Number.NEGATIVE_INFINITY;
let kept = 0;

/** Every field tells of each letter. */
export function noteTyping(): void {
  lastAct = performance.now();
}

/** Every dialog and every call tells that it is to stay in sight. Answers the way to say that it has ended. */
export function keepInSight(): () => void {
  kept += 1;
  return () => {
    kept -= 1;
    lastAct = performance.now();
  };
}

/**
 * For a page that opens by itself: ends once nobody is typing, no dialog is open and no call is on. The letters of a
 * half-written word would go nowhere, a dialog closes under the next page with all that was typed in it, and a doctor would
 * be out of sight.
 */
export async function untilAtRest(): Promise<void> {
  while (kept > 0 || performance.now() - lastAct < PAUSE) await pause(LOOK_EVERY);
}
