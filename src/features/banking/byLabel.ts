/** Things by the words that a list shows for them. Where several read the same, each shows its code too. */
export function byLabel<T>(
  things: readonly T[],
  labelOf: (thing: T) => string,
  codeOf: (thing: T, index: number) => unknown,
): ReadonlyMap<string, T> {
  const counts = new Map<string, number>();
  for (const label of things.map(labelOf)) counts.set(label, (counts.get(label) ?? 0) + 1);
  return new Map(
    things.map((thing, index) => {
      const label = labelOf(thing);
      return [(counts.get(label) ?? 0) > 1 ? `${label} (${codeOf(thing, index)})` : label, thing];
    }),
  );
}
