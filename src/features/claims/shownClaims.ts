import { getClaims } from '../../clients/administrator/claims';
import type { Claim, ClaimsAdaptor, ClaimsPeriod } from '../../clients/administrator/claims/ClaimsAdaptor';
import { exportCSV } from '../../clients/legacy/exportCSV';
import { DateUtil, timestampOf } from '../../core/dates';
import type { Result } from '../../core/models/Result';
import { onMemberChange } from '../../core/session';
import { uuid } from '../../core/utils';
import { configuration } from '../../core/Variables';
import { displayName, getBeneficiaries } from '../member';

/** The claims in the timeline, loaded or loading, for the export. */
let shown: { period: string; claims: Promise<ClaimsAdaptor> } | null = null;

onMemberChange(() => {
  shown = null;
});

/** Loads the claims for the timeline, and remembers them for the export. */
export function claimsToShow(asked: ClaimsPeriod): Promise<ClaimsAdaptor> {
  const period = JSON.stringify(asked);
  const earlier = shown?.period === period ? shown.claims : null;
  const latest = getClaims(asked);
  // After a failed refetch the timeline still shows the old list, so that is what gets exported.
  const claims = latest.catch((failure) => earlier ?? Promise.reject(failure));
  claims.catch(() => {});
  shown = { period, claims };
  return latest;
}

const asText = (value: unknown): string | null => (value === null || value === undefined ? null : String(value));

/** The template's format: 12.5 is "12.50", 100 stays "100". */
const withCents = (value: unknown): string | null => asText(value)?.replace(/\.(\d)$/, '.$10') ?? null;

/** One row for each line of the claim. The order of the keys is the order of the columns. */
export function rowsOf({ items, ...claim }: Claim): Record<string, string | null>[] {
  const date = items[0]?.treatmentDate;
  const common = {
    'Treatment Date': date ? DateUtil.timestampToDate(timestampOf(date)) : null,
    'Claim Number': claim.claimNumber,
    'Provider Name': claim.providerName,
    'HPCA Number': claim.practiceNumber,
    'Beneficiary Number': claim.beneficiaryNumber,
    'Beneficiary Name': displayName(claim.beneficiaryNumber),
  };
  return items.map((item) => ({
    ...common,
    // The template has both spellings.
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

/** E-mails the shown claims to the member. Throws when there are none. */
export async function exportClaims(): Promise<Result> {
  const adaptor = await shown?.claims;
  if (!adaptor) throw new Error('No claims to send');
  // `displayName` needs the family.
  await getBeneficiaries();
  return exportCSV(adaptor.claims.flatMap(rowsOf), `Claims_${uuid()}`, configuration().claimsExportTemplate);
}
