import { getDependentBenefits, getFamilyBenefits } from '../../clients/administrator/benefits';
import type { Benefit } from '../../clients/administrator/benefits/BenefitLimits';
import { classificationFor } from '../../clients/legacy/BenefitClassification';
import { orNull } from '../../core/log/orNull';
import { MedicalAidBloc } from '../member';
import { loadClassification } from './loadClassification';

/** Under what name a member knows the benefit. */
export const nameOf = ({ displayName, name }: Benefit): string => displayName ?? name ?? '';

const byName = (one: Benefit, other: Benefit): number => (nameOf(one) < nameOf(other) ? -1 : 1);

/**
 * The limits of one of the family, among them those that she shares with the others. Nothing when she has none of
 * her own.
 */
export async function loadBenefits(beneficiaryNumber: string | null): Promise<Benefit[]> {
  const { memberNumber, instance } = MedicalAidBloc;
  const year = String(new Date().getFullYear());
  const [own, shared, rows] = await Promise.all([
    getDependentBenefits(memberNumber, year),
    orNull('family_benefits', () => getFamilyBenefits(memberNumber, year)),
    loadClassification(),
  ]);
  const plan = MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? null;
  const classification = classificationFor(plan, rows ?? []);
  const groups = own.groupedBenefits(classification);
  // Of a family of one the administrator may write the number in another way.
  const isAlone = instance.beneficiaries?.entry?.length === 1;
  const limits = isAlone ? [...groups.values()][0] : groups.get(beneficiaryNumber ?? '');
  if (!limits) return [];
  return [...limits, ...(shared?.groupedBenefits(classification) ?? [])].sort(byName);
}
