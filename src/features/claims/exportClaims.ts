import { getClaims } from '../../clients/administrator/claims';
import type { Claim } from '../../clients/administrator/claims/ClaimsAdaptor';
import { exportCSV } from '../../clients/legacy/exportCSV';
import { DateUtil, timestampOf } from '../../core/dates';
import type { DateRange } from '../../core/days';
import { PRINCIPAL } from '../../core/memberNumber';
import type { Result } from '../../core/models/Result';
import { uuid } from '../../core/utils';
import { configuration } from '../../core/Variables';
import { displayName, getBeneficiaries, getBeneficiaryNumber, isCurrentUserOrPrimary } from '../member';

/** The claims of a period that the member may see. Without a period: of the last twelve weeks. */
export async function claimsIn(period: DateRange | null): Promise<readonly Claim[]> {
  // The administrator may answer for the whole family, whoever asks.
  const [{ claims }] = await Promise.all([getClaims(period ?? undefined), getBeneficiaryNumber()]);
  return claims.filter(({ beneficiaryNumber }) => isCurrentUserOrPrimary(beneficiaryNumber ?? PRINCIPAL));
}

/** That of the first line that has a readable one. */
export const treatmentDate = ({ items }: Claim): string | null =>
  items.find((item) => !Number.isNaN(timestampOf(item.treatmentDate ?? '')))?.treatmentDate ?? null;

const asText = (value: unknown): string | null => (value === null || value === undefined ? null : String(value));

/** The template's format: 12.5 is "12.50", 100 stays "100". */
const withCents = (value: unknown): string | null => asText(value)?.replace(/\.(\d)$/, '.$10') ?? null;

/** One row for each line of the claim. The order of the keys is the order of the columns. */
export function exportRowsOf(claim: Claim): Record<string, string | null>[] {
  const date = treatmentDate(claim);
  const common = {
    'Treatment Date': date ? DateUtil.timestampToDate(timestampOf(date)) : null,
    'Claim Number': claim.claimNumber,
    'Provider Name': claim.providerName,
    'HPCA Number': claim.practiceNumber,
    'Beneficiary Number': claim.beneficiaryNumber,
    'Beneficiary Name': displayName(claim.beneficiaryNumber),
  };
  return claim.items.map((item) => ({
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

/** E-mails the claims of a period. */
export async function exportClaims(period: DateRange | null, to: string, signal: AbortSignal): Promise<Result> {
  const claims = await claimsIn(period);
  // `displayName` needs the family.
  await getBeneficiaries();
  return exportCSV(claims.flatMap(exportRowsOf), {
    to,
    name: `Claims_${uuid()}`,
    template: configuration().claimsExportTemplate,
    signal,
  });
}
