import { getDependentBenefits, getFamilyBenefits } from '../../clients/administrator/benefits';
import type { Benefit } from '../../clients/administrator/benefits/BenefitLimits';
import { type Classification, classificationFor } from '../../clients/legacy/BenefitClassification';
import { nullOnError } from '../../core/log/nullOnError';
import type { DependantCode } from '../../core/memberNumber';
import { getBeneficiaries, getBeneficiaryNumber, getCoverage } from '../member';
import { loadClassification } from './loadClassification';

export const benefitName = ({ displayName, name }: Benefit): string => displayName ?? name ?? '';

const byName = (one: Benefit, other: Benefit): number => (benefitName(one) < benefitName(other) ? -1 : 1);

/** A scheme may name its benefits differently for each plan. Then the cover is needed to find the right names. */
async function classify(beneficiaryNumber: DependantCode): Promise<Classification> {
  const rows = (await loadClassification()) ?? [];
  const cover = rows.some(({ plan }) => plan) ? await getCoverage() : null;
  return classificationFor(cover?.entryOf(beneficiaryNumber)?.resource?.grouping?.plan ?? null, rows);
}

export interface Balances<B> {
  benefits: B[];
  /** False if some benefits couldn't be loaded. */
  isComplete: boolean;
}

/**
 * The limits of a beneficiary, including those that the family shares. `whose` is null for the signed-in member. Empty if
 * the beneficiary has no limits of his own.
 */
export async function loadBenefits(whose: DependantCode | null): Promise<Balances<Benefit>> {
  const beneficiaryNumber = whose ?? (await getBeneficiaryNumber());
  const year = String(new Date().getFullYear());
  const [own, shared, classification] = await Promise.all([
    getDependentBenefits(year),
    nullOnError('family_benefits', () => getFamilyBenefits(year)),
    classify(beneficiaryNumber),
  ]);
  const groups = own.groupedBenefits(classification);
  // For a family of one, the administrator may write the beneficiary number differently.
  const isAlone = async () => (await getBeneficiaries()).entry.length === 1;
  const limits = groups.get(beneficiaryNumber) ?? ((await isAlone()) ? [...groups.values()][0] : undefined);
  if (!limits) return { benefits: [], isComplete: true };
  const benefits = [...limits, ...(shared?.groupedBenefits(classification) ?? [])].sort(byName);
  return { benefits, isComplete: shared !== null };
}
