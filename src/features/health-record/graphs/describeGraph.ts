import { formatValue, type HealthValue, leadingNumber } from '../../../core/HealthValue';

/** More values than this are summarised. */
const MAX_SPOKEN = 12;

/** The values as text, for screen readers. If there are many, it is a summary. */
export function describeGraph(points: readonly HealthValue[], unit?: string | null): string {
  const spoken = (point: HealthValue | undefined) =>
    point && [point.date, formatValue({ ...point, unit })].filter(Boolean).join(' ');
  const known = points.filter(({ point }) => point !== null);
  if (known.length === 0) return 'No values yet';
  const sorted = known
    .filter((point) => leadingNumber(point) !== null)
    .sort((one, other) => Number(leadingNumber(one)) - Number(leadingNumber(other)));
  if (points.length <= MAX_SPOKEN || sorted.length === 0) return points.map(spoken).join(', ');
  return `${known.length} values. Lowest: ${spoken(sorted[0])}. Highest: ${spoken(sorted.at(-1))}. Latest: ${spoken(known.at(-1))}`;
}
