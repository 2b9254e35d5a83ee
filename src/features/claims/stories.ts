import type { Claim } from '../../clients/administrator/claims/ClaimsAdaptor';
import { DateUtil, timestampOf } from '../../core/dates';
import { nullOnError } from '../../core/log/nullOnError';
import { money } from '../../core/money';
import { configuration } from '../../core/Variables';
import { canMerge, mergedAddress } from '../../kit/web/mergedAddress';
import { WebViewPage } from '../../kit/web/WebViewPage';
import type { StoryItem, StorySource } from '../health-story';
import { displayName, distinctName, getBeneficiaries, MedicalAidBloc } from '../member';
import { kindOf } from './claimStatus';
import { claimsToShow } from './shownClaims';

/** The values for the details page's template. */
const details = ({ items, ...claim }: Claim, date: number) => ({
  providerName: claim.providerName,
  claimNumber: claim.claimNumber,
  beneficiaryName: displayName(claim.beneficiaryNumber),
  beneficiaryNumber: claim.beneficiaryNumber,
  claimDate: DateUtil.timestampToDate(date),
  claimStatus: null,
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
  const paid = items.reduce((sum, { vendorAmount }) => sum + (Number(vendorAmount) || 0), 0);
  if (paid > 0) return { amount: money(paid), status: { kind: 'success', label: 'Paid' } };
  const [status, ...others] = new Set(items.map((item) => item.status));
  return status && others.length === 0 ? { status: { kind: kindOf(status), label: status } } : {};
}

/** Leaves out claims without a date: the timeline can't sort them. */
function storyOf(claim: Claim): StoryItem[] {
  const date = claim.items[0]?.treatmentDate;
  if (!date) return [];
  const timestamp = timestampOf(date);
  const { claimsDetailsUrl } = configuration();
  return [
    {
      title: claim.providerName,
      // The list may contain claims of the whole family.
      text: distinctName(claim.beneficiaryNumber),
      subtitle1: DateUtil.daysAgo(date),
      subtitle2: `Claim number ${claim.claimNumber ?? ''}`,
      ...outcomeOf(claim),
      timestamp,
      items: claim.items.map(({ lineItemName, amountClaimed, status }) => ({
        title: lineItemName,
        subtitle1: money(amountClaimed),
        subtitle2: status,
        standing: kindOf(status),
        color: status ? 'color2' : 'accent3',
      })),
      callback: canMerge(claimsDetailsUrl)
        ? () => WebViewPage.nav('Claim Details', mergedAddress(claimsDetailsUrl, details(claim, timestamp)))
        : undefined,
    },
  ];
}

export const claimStories: StorySource = async ({ dateRange }) => {
  const { memberNumber } = MedicalAidBloc;
  const { startDate, endDate } = dateRange ?? {};
  const days = startDate && endDate ? { dateFrom: startDate, dateTo: endDate } : {};
  // `displayName` needs the family.
  const family = nullOnError('claims_family', () => getBeneficiaries());
  const [{ claims }] = await Promise.all([claimsToShow({ memberNumber, ...days }), family]);
  return claims.flatMap(storyOf);
};
