/** Something that a lower layer needs of a higher one. All are filled in one place, `app/wiring.ts`. */
export interface Slot<A extends unknown[], R> {
  (...args: A): R;
  fill(filling: (...args: A) => R): void;
}

function slot<A extends unknown[], R>(name: string): Slot<A, R> {
  let filled: ((...args: A) => R) | null = null;
  const call = (...args: A): R => {
    if (!filled) throw new Error(`Nothing fills the slot "${name}"`);
    return filled(...args);
  };
  return Object.assign(call, {
    fill: (filling: (...args: A) => R) => {
      filled = filling;
    },
  });
}

/** Opens the support chat; the help icon of every page calls it. */
export const openSupport = slot<[], void>('openSupport');

/** The dependant code of the signed-in beneficiary. */
export const currentBeneficiary = slot<[], string | null>('currentBeneficiary');

/** Whether the member's paypoint is a direct-paying one, as far as it is known. */
export const isDPM = slot<[], boolean>('isDPM');
