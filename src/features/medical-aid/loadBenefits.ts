import { getDependentBenefits, getFamilyBenefits } from '../../clients/administrator/benefits';
import type { Benefit } from '../../clients/administrator/benefits/BenefitLimits';
import { type Classification, classificationFor } from '../../clients/legacy/BenefitClassification';
import { orNull } from '../../core/log/orNull';
import { getBeneficiaries, getBeneficiaryNumber, getCoverage, MedicalAidBloc } from '../member';
import { loadClassification } from './loadClassification';

/** Under what name a member knows the benefit. */
export const nameOf = ({ displayName, name }: Benefit): string => displayName ?? name ?? '';

const byName = (one: Benefit, other: Benefit): number => (nameOf(one) < nameOf(other) ? -1 : 1);

/** The scheme may name a benefit for each plan anew: then nobody can say which names hold before the cover is known. */
async function classify(beneficiaryNumber: string): Promise<Classification> {
  const rows = (await loadClassification()) ?? [];
  const cover = rows.some(({ plan }) => plan) ? await getCoverage() : null;
  return classificationFor(cover?.entryOf(beneficiaryNumber)?.resource?.grouping?.plan ?? null, rows);
}

/**
 * The limits of one of the family, else of whoever is signed in, among them those that she shares with the others.
 * Nothing when she has none of her own.
 */
export async function loadBenefits(whose: string | null): Promise<Benefit[]> {
  const beneficiaryNumber = whose ?? (await getBeneficiaryNumber());
  const { memberNumber } = MedicalAidBloc;
  const year = String(new Date().getFullYear());
  const [own, shared, classification] = await Promise.all([
    getDependentBenefits(memberNumber, year),
    orNull('family_benefits', () => getFamilyBenefits(memberNumber, year)),
    classify(beneficiaryNumber),
  ]);
  const groups = own.groupedBenefits(classification);
  // Of a family of one the administrator may write the number in another way.
  const isAlone = async () => (await getBeneficiaries()).entry.length === 1;
  const limits = groups.get(beneficiaryNumber) ?? ((await isAlone()) ? [...groups.values()][0] : undefined);
  if (!limits) return [];
  return [...limits, ...(shared?.groupedBenefits(classification) ?? [])].sort(byName);
}
