import type { Claim } from '../../clients/product/claims/Claim';

type Item = Claim['items'][number];

/** Whether the scheme approved at least a part of an item. */
export const isApproved = ({ details }: Item): boolean =>
  details.some(({ status }) => status?.toLowerCase() === 'approved');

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
