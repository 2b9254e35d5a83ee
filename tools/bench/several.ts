const TURNS = { middle: 9, least: 5 };

async function repeat(turns: number, measure: () => Promise<number>): Promise<number[]> {
  const values: number[] = [];
  for (let turn = 0; turn < turns; turn++) values.push(await measure());
  return values.sort((a, b) => a - b);
}

/** The fastest of several runs, which other processes on the machine disturbed least. */
export const undisturbed = async (measure: () => Promise<number>): Promise<number> =>
  (await repeat(TURNS.least, measure))[0] ?? 0;

/** The median of several comparisons. Each one measures both sides, so that a busy machine affects both. */
export const middle = async (compare: () => Promise<number>): Promise<number> =>
  (await repeat(TURNS.middle, compare))[Math.floor(TURNS.middle / 2)] ?? 0;
