const TURNS = 9;

/** The middle one of several measurements. Two things are compared within each, so that a busy moment meets both. */
export async function several(measure: () => Promise<number>): Promise<number> {
  const values: number[] = [];
  for (let turn = 0; turn < TURNS; turn++) values.push(await measure());
  return values.sort((a, b) => a - b)[Math.floor(TURNS / 2)] ?? 0;
}
