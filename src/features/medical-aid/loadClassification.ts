import type { BenefitClassification } from '../../clients/legacy/BenefitClassification';
import { getBenefitsClassification } from '../../clients/legacy/benefits';
import { nullOnError } from '../../core/log/nullOnError';
import { onMemberChange } from '../../core/session';
import { shareInFlight } from '../../core/shareInFlight';

let classification: BenefitClassification[] | null = null;

onMemberChange(() => {
  classification = null;
});

const request = shareInFlight(() => nullOnError('get_benefits_classification', getBenefitsClassification));

/** The scheme's names for its benefits, cached until the sign-out. Null if they can't be loaded; the next call retries. */
export async function loadClassification(): Promise<BenefitClassification[] | null> {
  if (!classification?.length) classification = await request();
  return classification;
}
