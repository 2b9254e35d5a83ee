type CodeOf<T> = (thing: T, index: number) => unknown;

/** The label of each item. Items with the same label also show their code. */
export function labelsOf<T>(things: readonly T[], labelOf: (thing: T) => string, codeOf: CodeOf<T>): string[] {
  const labels = things.map(labelOf);
  const counts = new Map<string, number>();
  for (const label of labels) counts.set(label, (counts.get(label) ?? 0) + 1);
  return things.map((thing, index) => {
    const label = labels[index] ?? '';
    return counts.get(label) === 1 ? label : `${label} (${codeOf(thing, index)})`;
  });
}

/** The items by their labels. */
export const byLabel = <T>(things: readonly T[], labelOf: (thing: T) => string, codeOf: CodeOf<T>) => {
  const labels = labelsOf(things, labelOf, codeOf);
  return new Map(things.map((thing, index) => [labels[index] ?? '', thing]));
};
