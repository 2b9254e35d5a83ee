import { getClaims } from '../../clients/administrator/claims';
import type { Claim, ClaimsAdaptor, ClaimsPeriod } from '../../clients/administrator/claims/ClaimsAdaptor';
import { exportCSV } from '../../clients/legacy/exportCSV';
import { DateUtil, instantOf } from '../../core/dates';
import type { Result } from '../../core/models/Result';
import { onMemberChange } from '../../core/session';
import { uuid } from '../../core/utils';
import { configuration } from '../../core/Variables';
import { displayName, getBeneficiaries } from '../member';

/** What the timeline shows or waits for, for sending it by e-mail, and the period that it was asked for. */
let shown: { period: string; claims: Promise<ClaimsAdaptor> } | null = null;

onMemberChange(() => {
  shown = null;
});

/** Asks for the claims that the timeline is to show in place of the earlier ones. */
export function claimsToShow(asked: ClaimsPeriod): Promise<ClaimsAdaptor> {
  const period = JSON.stringify(asked);
  const earlier = shown?.period === period ? shown.claims : null;
  const latest = getClaims(asked);
  // When a refetch fails, the list of the same period stays in sight.
  const claims = latest.catch((failure) => earlier ?? Promise.reject(failure));
  claims.catch(() => {});
  shown = { period, claims };
  return latest;
}

const asText = (value: unknown): string | null => (value === null || value === undefined ? null : String(value));

/** As the template wants it: 12.5 is "12.50", 100 stays "100". */
const withCents = (value: unknown): string | null => asText(value)?.replace(/\.(\d)$/, '.$10') ?? null;

/** One row for each line of a claim, in the order of the columns. */
export function rowsOf({ items, ...claim }: Claim): Record<string, string | null>[] {
  const date = items[0]?.treatmentDate;
  const common = {
    'Treatment Date': date ? DateUtil.timestampToDate(instantOf(date)) : null,
    'Claim Number': claim.claimNumber,
    'Provider Name': claim.providerName,
    'HPCA Number': claim.practiceNumber,
    'Beneficiary Number': claim.beneficiaryNumber,
    'Beneficiary Name': displayName(claim.beneficiaryNumber),
  };
  return items.map((item) => ({
    ...common,
    // The template knows both spellings.
    Tarrif: withCents(item.tariff),
    'Item Display': item.lineItemName,
    'Vendor Fee': asText(item.vendorAmount),
    Status: item.status,
    'Member Amount': asText(item.memberAmount),
    Tariff: asText(item.tariff),
    'Amount Claimed': asText(item.amountClaimed),
    Description: item.description,
  }));
}

/** Sends the claims that are shown to the member's own mailbox. Fails when there is nothing to send. */
export async function exportClaims(): Promise<Result> {
  const adaptor = await shown?.claims;
  if (!adaptor) throw new Error('No claims to send');
  // Names come with the family.
  await getBeneficiaries();
  return exportCSV(adaptor.claims.flatMap(rowsOf), `Claims_${uuid()}`, configuration().claimsExportTemplate);
}
