import * as administrator from '../../clients/administrator/membership';
import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import type { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import { nullOnError } from '../../core/log/nullOnError';
import { type DependantCode, PRINCIPAL } from '../../core/memberNumber';
import { toInitials, toName } from '../../core/utils';
import { MedicalAidBloc } from './MedicalAidBloc';
import { identify } from './who';

/** The people on the plan. `fresh` asks the administrator again. */
export async function getBeneficiaries({ fresh = false } = {}): Promise<Beneficiaries> {
  const family = (!fresh && MedicalAidBloc.beneficiaries) || (await administrator.getBeneficiaries());
  MedicalAidBloc.beneficiaries = family;
  return family;
}

/** Reloads the family after a change. If that fails, the list is cleared, so that the next page loads it. */
export async function reloadFamily(): Promise<void> {
  MedicalAidBloc.beneficiaries = await nullOnError('reload_family', () => getBeneficiaries({ fresh: true }));
}

/**
 * The current family, for a page that shows it. Also identifies the member, because only the principal member may see the
 * others.
 */
export async function loadFamily(): Promise<Beneficiaries> {
  const [family] = await Promise.all([getBeneficiaries({ fresh: true }), identify()]);
  return family;
}

/** Only the principal member sees the others. Call it after `loadFamily`. */
export const isCurrentUserOrPrimary = (beneficiaryNumber: DependantCode): boolean =>
  [PRINCIPAL, beneficiaryNumber].includes(MedicalAidBloc.beneficiaryNumber ?? '');

/** The administrator's record of each person in the family, by beneficiary number. */
export async function getBeneficiaryDetails(): Promise<ReadonlyMap<string | null, BeneficiaryDetails>> {
  const { entry } = await getBeneficiaries();
  const records = await Promise.all(entry.map(({ resource }) => administrator.getBeneficiaryDetails(resource.id)));
  const family = new Map(records.map((details) => [details.getBeneficiaryIdentifier('BeneficiaryNumber'), details]));
  MedicalAidBloc.beneficiaryDetails = family;
  return family;
}

const fullName = (given: string[], family: string | null | undefined): string | null =>
  toName([...given, family ?? ''].join(' ')) || null;

/** Null if the person is not in the family, or no longer. */
export function displayName(beneficiaryNumber: DependantCode | null): string | null {
  if (beneficiaryNumber === null) return null;
  const listed = MedicalAidBloc.beneficiaries?.resourceOf(beneficiaryNumber);
  if (listed) return fullName(listed.name?.[0]?.given ?? [], listed.name?.[0]?.family);
  if (beneficiaryNumber !== MedicalAidBloc.beneficiaryNumber) return null;
  const names = MedicalAidBloc.currentBeneficiaryDetails?.name;
  const nickname = names?.find(({ use }) => use === 'nickname')?.given?.[0];
  return fullName([nickname ?? names?.[0]?.given?.[0] ?? ''], names?.[0]?.family);
}

/** The display name, with the dependant code if two people in the family have the same name. */
export function distinctName(beneficiaryNumber: DependantCode | null): string | null {
  const name = displayName(beneficiaryNumber);
  const others = MedicalAidBloc.beneficiaries?.entry.filter(({ resource: { id } }) => id !== beneficiaryNumber) ?? [];
  const isShared = others.some(({ resource: { id } }) => displayName(id) === name);
  return name && isShared ? `${name} (${beneficiaryNumber})` : name;
}

/** The distinct name, or the dependant code while the family isn't loaded. */
export const nameKnown = (code: DependantCode | null = null): string => distinctName(code) ?? code ?? '';

/** Of the first given name only, which may be two words. */
export function initials(beneficiaryNumber: DependantCode | null): string | null {
  if (beneficiaryNumber === null) return null;
  return toInitials(MedicalAidBloc.beneficiaries?.resourceOf(beneficiaryNumber)?.name?.[0]?.given?.[0] ?? '');
}
