import type { ComponentProps } from 'react';
import type { Claim } from '../../clients/product/claims/Claim';
import type { Standing as Kind, StatusTag } from '../../kit/StatusTag';

type Item = Claim['items'][number];
type Standing = ComponentProps<typeof StatusTag>;

const kinds = new Map<string | undefined, Kind>([
  ['approved', 'success'],
  ['paid', 'success'],
  ['rejected', 'error'],
  ['declined', 'error'],
  ['received', 'warning'],
  ['pending', 'warning'],
]);

/** What a status means to the member. */
export const kindOf = (status?: string | null): Kind => kinds.get(status?.toLowerCase()) ?? 'info';

/** Whether the scheme approved at least a part of an item. */
const isApproved = ({ details }: Item): boolean => details.some(({ status }) => status?.toLowerCase() === 'approved');

const isRejected = ({ details }: Item): boolean => details.some(({ status }) => kindOf(status) === 'error');

/** How a claim stands in a list. One that the scheme has yet to decide on is not refused. */
export function standingOf({ items }: Claim): Standing {
  const approved = items.filter(isApproved).length;
  const kind = approved === items.length ? 'success' : items.every(isRejected) ? 'error' : 'warning';
  return { kind, label: `${approved} of ${items.length} items approved` };
}

/** Whether a text that the member types stands in the claim: a number, the practice, the day, an item. */
export function isFound({ provider, items, ...claim }: Claim, wanted: string): boolean {
  const texts = [
    claim.claimNumber,
    claim.referenceNumber,
    provider.practiceDisplay,
    claim.paymentDate,
    provider.practiceNumber,
    items.map(({ name }) => name ?? '').join(''),
    items.map(({ nappiCode }) => nappiCode ?? '').join(''),
  ];
  return texts.some((text) => (text ?? '').toLowerCase().includes(wanted.toLowerCase()));
}
