/** Runs what it is given, unless something earlier has not ended yet: the second tap of an unsteady finger. */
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
