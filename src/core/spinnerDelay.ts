/** The delay before a spinner shows: earlier, it would only flash. */
export const SPINNER_DELAY = 400;

/**
 * A load that starts within this time after another one shares its spinner. During this time the page takes no taps.
 */
export const SHARED_WITHIN = 300;

let last = { began: 0, ended: Number.NEGATIVE_INFINITY };

interface Wait {
  /** What is left of the spinner's delay. */
  readonly delay: number;
  end(): void;
}

/** Starts the spinner's 400 ms delay. A load right after another one shares it, so that one spinner shows, not two. */
export function startSpinnerDelay(): Wait {
  const now = performance.now();
  const began = now - last.ended < SHARED_WITHIN ? last.began : now;
  return {
    delay: Math.max(began + SPINNER_DELAY - now, 0),
    end: () => {
      last = { began, ended: performance.now() };
    },
  };
}
