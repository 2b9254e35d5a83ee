import { list, moment, plain, real, record, required, text } from '../../../core/records';
import type { Classification } from '../../legacy/BenefitClassification';

const money = plain({ value: real, system: text, code: text });

const financial = plain({
  extension: list(plain({ url: text, valueDecimal: real })),
  type: plain({ coding: list(plain({ code: text })) }),
  allowedMoney: money,
  usedMoney: money,
});

const balance = plain({
  category: plain({ coding: list(plain({ system: text, code: text })) }),
  name: text,
  unit: plain({ coding: list(plain({ system: text, code: text, display: text })) }),
  financial: list(financial),
});

/** A limit, and what is left of it. */
export interface Benefit {
  name: string | null;
  /** The scheme's name for the benefit, or null if it has none. */
  displayName: string | null;
  details: string;
  unit: string | null;
  allowedMoney: number;
  usedMoney: number;
  /** What is left. Negative when more was used than allowed. */
  balance: number;
  /** The beneficiary, such as "Naledi Mokwena (00)". Null for a limit of the family. */
  dependent: string | null;
}

/** A limit below one rand means that there is no such benefit. */
const isReal = ({ allowedMoney }: Benefit): boolean => allowedMoney >= 1;

class BenefitLimits extends record({
  resourceType: text,
  meta: plain({ versionId: text, lastUpdated: moment }),
  identifier: list(plain({ type: plain({ text }), value: text })),
  status: text,
  insurance: required(list(plain({ benefitBalance: list(balance) }))),
}) {
  /** With the scheme's names. Leaves out benefits whose used amount is unknown. */
  protected benefits(classification: Classification): Benefit[] {
    return this.insurance.flatMap(({ benefitBalance }) => {
      const { name = null, unit: owner, financial } = benefitBalance?.[0] ?? {};
      const allowedMoney = financial?.[0]?.allowedMoney?.value ?? 0;
      const usedMoney = financial?.[0]?.usedMoney?.value ?? null;
      if (usedMoney === null) return [];
      const { displayName = null, details = null, unit = null } = classification.get(name) ?? {};
      return {
        name,
        displayName,
        details: details ?? '',
        unit,
        allowedMoney,
        usedMoney,
        balance: allowedMoney - usedMoney,
        dependent: owner?.coding?.[0]?.display ?? null,
      };
    });
  }
}

/** The limits that the whole family shares in a year. */
export class FamilyBenefits extends BenefitLimits {
  /** The benefits that the family has used, or all of them if it has used none. */
  groupedBenefits(classification: Classification): Benefit[] {
    const all = this.benefits(classification);
    const drawnOn = all.filter(({ usedMoney }) => usedMoney > 0);
    return (drawnOn.length > 0 ? drawnOn : all)
      .filter(isReal)
      .map((benefit) => ({ ...benefit, displayName: benefit.displayName ?? benefit.name }))
      .filter(({ displayName }) => displayName || classification.size === 0);
  }
}

/** "Naledi Mokwena (00)" becomes "00". */
const numberOf = ({ dependent }: Benefit): string => dependent?.trim().split(' ').at(-1)?.replace(/[()]/g, '') ?? '';

/** The limits of each beneficiary in a year. */
export class DependentBenefits extends BenefitLimits {
  /** By beneficiary number. Benefits without a name from the scheme are shown only if none has one. */
  groupedBenefits(classification: Classification): Map<string, Benefit[]> {
    const all = this.benefits(classification).filter((benefit) => benefit.dependent !== null && isReal(benefit));
    const named = all.filter(({ displayName }) => displayName);
    const shown = named.length > 0 ? named : all;
    const numbers = new Set(shown.map(numberOf));
    return new Map([...numbers].map((number) => [number, shown.filter((benefit) => numberOf(benefit) === number)]));
  }
}
