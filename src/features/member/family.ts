import * as administrator from '../../clients/administrator/membership';
import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import type { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import { orNull } from '../../core/log/orNull';
import { shareInFlight } from '../../core/shareInFlight';
import { toInitials, toSentenceCase } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from './MedicalAidBloc';

import { identify, PRINCIPAL } from './who';

const requestFamily = shareInFlight(() =>
  administrator.getBeneficiaries(MedicalAidBloc.memberNumber, { cache: false }),
);

/** The people on the plan. With `fresh` the administrator is asked again. */
export async function getBeneficiaries({ fresh = false } = {}): Promise<Beneficiaries> {
  const family = (!fresh && MedicalAidBloc.beneficiaries) || (await requestFamily());
  MedicalAidBloc.beneficiaries = family;
  return family;
}

/** Reads the family again after a change. The old list serves until then; should that fail, the next page asks. */
export async function reloadFamily(): Promise<void> {
  MedicalAidBloc.beneficiaries = await orNull('reload_family', () => getBeneficiaries({ fresh: true }));
}

/** The family as it is now, for a page that shows it. What she may see of the others depends on who she is. */
export async function loadFamily(): Promise<Beneficiaries> {
  const [family] = await Promise.all([getBeneficiaries({ fresh: true }), identify()]);
  return family;
}

/** Only the principal member sees the others. Call it after `loadFamily`. */
export const isCurrentUserOrPrimary = (beneficiaryNumber: string): boolean =>
  [PRINCIPAL, beneficiaryNumber].includes(MedicalAidBloc.beneficiaryNumber ?? '');

/** The administrator's record of each of the family, by beneficiary number. */
export async function getBeneficiaryDetails(): Promise<ReadonlyMap<string | null, BeneficiaryDetails>> {
  const { entry } = await getBeneficiaries();
  const { memberNumber } = MedicalAidBloc;
  const records = await Promise.all(
    entry.map(({ resource }) => administrator.getBeneficiaryDetails(resource.id, memberNumber)),
  );
  const ownIdNumber = Variables.primaryUser?.idNumber;
  const family = new Map(MedicalAidBloc.beneficiaryDetails);
  for (const details of records) {
    family.set(details.getBeneficiaryIdentifier('BeneficiaryNumber'), details);
    // Two missing identity numbers are not the same person.
    const isOwn = ownIdNumber && details.getBeneficiaryIdentifier('IDNumber') === ownIdNumber;
    if (isOwn) MedicalAidBloc.currentBeneficiaryDetails = details;
  }
  MedicalAidBloc.beneficiaryDetails = family;
  return family;
}

const fullName = (given: string[], family: string | null | undefined): string | null =>
  toSentenceCase([...given, family ?? ''].join(' ')) || null;

/** Null for somebody who is not, or no longer, in the family. */
export function displayName(beneficiaryNumber: string | null): string | null {
  if (beneficiaryNumber === null) return null;
  const listed = MedicalAidBloc.beneficiaries?.resourceOf(beneficiaryNumber);
  if (listed) return fullName(listed.name?.[0]?.given ?? [], listed.name?.[0]?.family);
  if (beneficiaryNumber !== MedicalAidBloc.beneficiaryNumber) return null;
  const names = MedicalAidBloc.currentBeneficiaryDetails?.name;
  const nickname = names?.find(({ use }) => use === 'nickname')?.given?.[0];
  return fullName([nickname ?? names?.[0]?.given?.[0] ?? ''], names?.[0]?.family);
}

/** The display name, followed by the dependant code where two of the family have the same one. */
export function distinctName(beneficiaryNumber: string | null): string | null {
  const name = displayName(beneficiaryNumber);
  const others = MedicalAidBloc.beneficiaries?.entry.filter(({ resource: { id } }) => id !== beneficiaryNumber) ?? [];
  const isShared = others.some(({ resource: { id } }) => displayName(id) === name);
  return name && isShared ? `${name} (${beneficiaryNumber})` : name;
}

/** Of the first given name only, which may be two words. */
export function initials(beneficiaryNumber: string | null): string | null {
  if (beneficiaryNumber === null) return null;
  return toInitials(MedicalAidBloc.beneficiaries?.resourceOf(beneficiaryNumber)?.name?.[0]?.given?.[0] ?? '');
}
