import type { BenefitClassification } from '../../clients/legacy/BenefitClassification';
import { getBenefitsClassification } from '../../clients/legacy/benefits';
import { orNull } from '../../core/log/orNull';
import { onMemberChange } from '../../core/session';
import { shareInFlight } from '../../core/shareInFlight';

let classification: BenefitClassification[] | null = null;

onMemberChange(() => {
  classification = null;
});

const request = shareInFlight(() => orNull('get_benefits_classification', getBenefitsClassification));

/** What the scheme says of each benefit, asked for at the sign-in. Null when it cannot be had; the next one asks again. */
export async function loadClassification(): Promise<BenefitClassification[] | null> {
  classification ??= await request();
  return classification;
}
