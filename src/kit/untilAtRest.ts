import { pause } from '../core/utils';

/** Whoever pauses for so long has ended a word. */
const PAUSE = 2_000;
const LOOK_EVERY = 200;

let lastLetter = Number.NEGATIVE_INFINITY;
let openDialogs = 0;

/** Every field tells of each letter. */
export function noteTyping(): void {
  lastLetter = performance.now();
}

/** Every dialog tells that it is open. Answers the way to say that it has closed. */
export function noteDialog(): () => void {
  openDialogs += 1;
  return () => {
    openDialogs -= 1;
  };
}

/**
 * For a page that opens by itself: ends once nobody is typing and no dialog is open. The letters of a half-written word
 * would go nowhere, and a dialog closes under the next page with all that was typed in it.
 */
export async function untilAtRest(): Promise<void> {
  while (openDialogs > 0 || performance.now() - lastLetter < PAUSE) await pause(LOOK_EVERY);
}
