import { getDependentBenefits, getFamilyBenefits } from '../../clients/administrator/benefits';
import type { Benefit } from '../../clients/administrator/benefits/BenefitLimits';
import { type Classification, classificationFor } from '../../clients/legacy/BenefitClassification';
import { nullOnError } from '../../core/log/nullOnError';
import type { DependantCode } from '../../core/memberNumber';
import { getBeneficiaries, getBeneficiaryNumber, getCoverage } from '../member';
import { loadClassification } from './loadClassification';

export const benefitName = ({ displayName, name }: Benefit): string => displayName ?? name ?? '';

const byName = (one: Benefit, other: Benefit): number => (benefitName(one) < benefitName(other) ? -1 : 1);

/**
 * A scheme may name its benefits differently for each plan. Then the cover is needed to find the right names. Somebody who
 * has joined since it was read is on the signed-in member's plan. Empty if the names can't be loaded, or don't cover the plan.
 */
async function classify(beneficiaryNumber: DependantCode): Promise<Classification> {
  const rows = (await loadClassification()) ?? [];
  const cover = rows.some(({ plan }) => plan) ? await getCoverage() : null;
  const entry = cover?.entryOf(beneficiaryNumber) ?? cover?.entryOf(await getBeneficiaryNumber());
  return classificationFor(entry?.resource?.grouping?.plan ?? null, rows);
}

export interface Balances<B> {
  benefits: B[];
  /** What couldn't be loaded: some of the benefits, the amounts of all, or both. */
  missing: readonly ('benefits' | 'amounts')[];
}

/**
 * The limits of a beneficiary, including those that the family shares. `whose` is null for the signed-in member. Empty if
 * the beneficiary has no limits of his own.
 */
export async function loadBenefits(whose: DependantCode | null): Promise<Balances<Benefit>> {
  const beneficiaryNumber = whose ?? (await getBeneficiaryNumber());
  const year = String(new Date().getFullYear());
  const [own, shared, names] = await Promise.all([
    getDependentBenefits(year),
    nullOnError('family_benefits', () => getFamilyBenefits(year)),
    classify(beneficiaryNumber),
  ]);
  const groups = own.groupedBenefits(names);
  // For a family of one, the administrator may write the beneficiary number differently.
  const isAlone = async () => (await getBeneficiaries()).entry.length === 1;
  const limits = groups.get(beneficiaryNumber) ?? ((await isAlone()) ? [...groups.values()][0] : undefined);
  if (!limits) return { benefits: [], missing: [] };
  const benefits = [...limits, ...(shared?.groupedBenefits(names) ?? [])].sort(byName);
  const missing = [...(shared ? [] : (['benefits'] as const)), ...(names.size > 0 ? [] : (['amounts'] as const))];
  return { benefits, missing };
}
