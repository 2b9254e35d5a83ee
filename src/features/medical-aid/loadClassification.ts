import type { BenefitClassification } from '../../clients/legacy/BenefitClassification';
import { getBenefitsClassification } from '../../clients/legacy/benefits';
import { orNull } from '../../core/log/orNull';
import { onMemberChange } from '../../core/session';

let classification: Promise<BenefitClassification[] | null> | null = null;

const forget = (): void => {
  classification = null;
};

onMemberChange(forget);

/** What the scheme says of each benefit, asked for at the sign-in. Null when it cannot be had; the next one asks again. */
export function loadClassification(): Promise<BenefitClassification[] | null> {
  classification ??= orNull('get_benefits_classification', getBenefitsClassification).then((rows) => {
    if (!rows) forget();
    return rows;
  });
  return classification;
}
