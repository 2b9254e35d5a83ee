import type { Claim } from '../../clients/administrator/claims/ClaimsAdaptor';
import { DateUtil, timestampOf } from '../../core/dates';
import { nullOnError } from '../../core/log/nullOnError';
import { money } from '../../core/money';
import { parseNumber } from '../../core/numbers';
import { configuration } from '../../core/Variables';
import { canMerge, mergedAddress } from '../../kit/web/mergedAddress';
import { WebViewPage } from '../../kit/web/WebViewPage';
import type { StoryItem, StorySource } from '../health-story';
import { displayName, getBeneficiaries, nameKnown } from '../member';
import { claimStatusKind } from './claimStatus';
import { claimsIn, treatmentDate } from './exportClaims';

/** The values for the details page's template. */
const details = ({ items, ...claim }: Claim, date: string | null) => ({
  providerName: claim.providerName,
  claimNumber: claim.claimNumber,
  beneficiaryName: displayName(claim.beneficiaryNumber),
  beneficiaryNumber: claim.beneficiaryNumber,
  claimDate: date && DateUtil.timestampToDate(timestampOf(date)),
  claimStatus: null,
  // The template wants the name here too.
  tariffCode: claim.providerName,
  items: items.map((item) => ({
    itemDisplay: item.lineItemName,
    itemVendorFee: item.vendorAmount,
    itemStatus: item.status,
    itemMemberFee: item.memberAmount,
    itemSchemeTariff: item.tariff,
    itemClaimedAmount: item.amountClaimed,
  })),
});

/** The amount paid, or else the status if all items have the same one. */
function outcomeOf({ items }: Claim): Pick<StoryItem, 'amount' | 'status'> {
  const amounts = items.map(({ vendorAmount }) => parseNumber(String(vendorAmount ?? 0)));
  // An amount that can't be read makes the sum unknown.
  const paid = amounts.every((amount) => amount !== null) ? amounts.reduce((sum, amount) => sum + amount, 0) : 0;
  if (paid > 0) return { amount: money(paid), status: { kind: 'success', label: 'Paid' } };
  const [status, ...others] = new Set(items.map((item) => item.status));
  return status && others.length === 0 ? { status: { kind: claimStatusKind(status), label: status } } : {};
}

function storyOf(claim: Claim): StoryItem {
  const date = treatmentDate(claim);
  const { claimsDetailsUrl } = configuration();
  return {
    title: claim.providerName,
    // The list may contain claims of the whole family.
    text: nameKnown(claim.beneficiaryNumber) || null,
    subtitle1: date ? DateUtil.daysAgo(date) : 'No treatment date',
    subtitle2: `Claim number ${claim.claimNumber ?? 'not known'}`,
    ...outcomeOf(claim),
    // One without a date comes first.
    timestamp: date ? timestampOf(date) : Date.now(),
    items: claim.items.map(({ lineItemName, amountClaimed, status }) => ({
      title: lineItemName,
      subtitle1: money(amountClaimed),
      subtitle2: status,
      standing: claimStatusKind(status),
      color: status ? 'color2' : 'accent3',
    })),
    callback: canMerge(claimsDetailsUrl)
      ? () => WebViewPage.nav('Claim Details', mergedAddress(claimsDetailsUrl, details(claim, date)))
      : undefined,
  };
}

export const claimStories: StorySource = async ({ dateRange }) => {
  // `displayName` needs the family. Claims are shown without it too.
  const family = nullOnError('claims_family', () => getBeneficiaries());
  const [claims] = await Promise.all([claimsIn(dateRange), family]);
  return claims.map(storyOf);
};
