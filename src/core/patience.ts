/** A wait may last this long before one says so: earlier, a busy view would only flash. */
const PATIENCE = 400;
/** Within this time after a wait nothing new can have been asked for: a page that has just come takes no taps. */
export const SEAM = 300;

let last = { began: 0, ended: Number.NEGATIVE_INFINITY };

interface Wait {
  /** For how much longer nothing need be said. */
  readonly patience: number;
  end(): void;
}

/** Begins a wait, or goes on with the one that has just ended: for its code, then its data, a member waits once. */
export function beginWait(): Wait {
  const now = performance.now();
  const began = now - last.ended < SEAM ? last.began : now;
  return {
    patience: Math.max(began + PATIENCE - now, 0),
    end: () => {
      last = { began, ended: performance.now() };
    },
  };
}
