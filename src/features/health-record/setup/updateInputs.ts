import { createIndication } from '../../../clients/health-record/indications';
import { wordsFor } from '../../../core/http/wordsFor';
import { submit } from '../../../forms/flow/submit';
import { forgetAnswers } from '../../../kit/Load';

interface Measures {
  weight: string;
  height: string;
}

/** Stores a weight in kilograms and a height in centimetres. Answers what keeps them from it; null is nothing. */
export async function updateInputs(measures: Measures): Promise<string | null> {
  const { weight, height } = measures;
  if (!weight || !height) {
    return `Please enter your ${[!weight && 'weight', !height && 'height'].filter(Boolean).join(' & ')}`;
  }
  const inputs = [
    { indicationType: 'weight', value: weight },
    { indicationType: 'height', value: height },
  ] as const;
  try {
    const { success, message } = await submit('capture bmi', measures, () => createIndication(inputs));
    forgetAnswers();
    return success ? null : (message ?? "Weight and Height couldn't be uploaded.");
  } catch (trouble) {
    return wordsFor(trouble);
  }
}
