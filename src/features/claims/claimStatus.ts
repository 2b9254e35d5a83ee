import type { ComponentProps } from 'react';
import type { Claim } from '../../clients/product/claims/Claim';
import { matchesSearch } from '../../core/utils';
import type { StatusKind, StatusTag } from '../../kit/StatusTag';

type Item = Claim['items'][number];
type Status = ComponentProps<typeof StatusTag>;

const kinds = new Map<string | undefined, StatusKind>([
  ['approved', 'success'],
  ['paid', 'success'],
  ['rejected', 'error'],
  ['declined', 'error'],
  ['received', 'waiting'],
  ['pending', 'waiting'],
]);

export const claimStatusKind = (status?: string | null): StatusKind => kinds.get(status?.toLowerCase()) ?? 'info';

/** The status of an item. One approved part makes it approved. */
export function statusOf({ details }: Item): string | null {
  const statuses = details.flatMap(({ status }) => status || []);
  return statuses.find((status) => claimStatusKind(status) === 'success') ?? statuses[0] ?? null;
}

/** Items without a decision count neither as approved nor as rejected. */
export function itemsStatus({ items }: Claim): Status {
  const kinds = items.map((item) => claimStatusKind(statusOf(item)));
  const approved = kinds.filter((kind) => kind === 'success').length;
  const [first = 'info'] = kinds;
  const kind = kinds.every((each) => each === first) ? first : 'warning';
  return { kind, label: `${approved} of ${items.length} items approved` };
}

/** Searches numbers, practice, payment date and items. */
export function claimMatches({ provider, items, ...claim }: Claim, wanted: string): boolean {
  return matchesSearch(
    wanted,
    claim.claimNumber,
    claim.referenceNumber,
    provider.practiceDisplay,
    claim.paymentDate,
    provider.practiceNumber,
    items.map(({ name }) => name).join(''),
    items.map(({ nappiCode }) => nappiCode).join(''),
  );
}
