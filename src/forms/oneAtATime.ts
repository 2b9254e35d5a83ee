/** Returns a function that runs its work, unless the previous work is still running. It ignores double taps. */
export function oneAtATime(): (work: () => unknown) => Promise<void> {
  let isBusy = false;
  return async (work) => {
    if (isBusy) return;
    isBusy = true;
    try {
      await work();
    } finally {
      isBusy = false;
    }
  };
}
