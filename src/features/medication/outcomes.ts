import type { StatusKind } from '../../kit/StatusTag';
import type { Outcome } from './doses';

export const outcomeTags: Readonly<Record<Outcome, { kind: StatusKind; label: string }>> = {
  taken: { kind: 'success', label: 'Taken' },
  skipped: { kind: 'info', label: 'Skipped' },
  missed: { kind: 'warning', label: 'Missed' },
  open: { kind: 'info', label: 'Not marked yet' },
};

/** Returns "12 taken, 1 skipped, 1 missed"; empty before the first dose. */
export function countOutcomes(doses: readonly { outcome: Outcome }[]): string {
  const counts = (['taken', 'skipped', 'missed'] as const).map((kind) => ({
    kind,
    count: doses.filter(({ outcome }) => outcome === kind).length,
  }));
  return counts.flatMap(({ kind, count }) => (count > 0 ? `${count} ${kind}` : [])).join(', ');
}
