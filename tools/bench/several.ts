const TURNS = { middle: 9, least: 5 };

async function repeat(turns: number, measure: () => Promise<number>): Promise<number[]> {
  const values: number[] = [];
  for (let turn = 0; turn < turns; turn++) values.push(await measure());
  return values.sort((a, b) => a - b);
}

/** For a time: that of the run which the machine has disturbed least. What is slow by itself is slow in each of them. */
export const undisturbed = async (measure: () => Promise<number>): Promise<number> =>
  (await repeat(TURNS.least, measure))[0] ?? 0;

/** For a comparison: the middle one of several. Both sides are measured within each, so that a busy moment meets both. */
export const middle = async (compare: () => Promise<number>): Promise<number> =>
  (await repeat(TURNS.middle, compare))[Math.floor(TURNS.middle / 2)] ?? 0;
