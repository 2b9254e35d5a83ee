import { bmiOf, createIndication, getIndications } from '../../../clients/health-record/indications';
import { numberIn } from '../../../core/HealthValue';
import { refusalOf, wordsFor } from '../../../core/http/wordsFor';
import type { Outcome } from '../../../forms/flow/Outcome';
import { sendAndVerify } from '../../../forms/flow/sendAndVerify';
import { submit } from '../../../forms/flow/submit';
import { areNumbers, inputsOf, type Typed } from './captures';
import type { IndicationType } from './indicators';

/** "5.40" and "5.4" are one value. */
const spell = (values: readonly string[]): string => values.map(numberIn).join('/');

/** What the record holds as today's latest value. */
export async function latestToday(graph: IndicationType): Promise<string> {
  const { dataPoints } = await getIndications({ graph, dateType: 'today' });
  return spell((dataPoints[0]?.point ?? '').split('/'));
}

/** What it will hold of what was typed: of a weight and a height, the BMI. */
function measured(type: IndicationType, typed: Typed): string {
  if (type !== 'bmi') return spell(inputsOf(type, typed).map(({ value }) => value));
  return spell([bmiOf(Number(typed.weight), Number(typed.height)).toFixed(1)]);
}

/**
 * Sends what was typed. What the record does not take is refused with its reasons; where it gives none, with `failure` and
 * what the member can do about it. `stood` is the record's `latestToday` from before, should it have come by now.
 */
export async function storeReading(
  type: IndicationType,
  typed: Typed,
  failure: string,
  stood?: Promise<string | null>,
): Promise<Outcome> {
  const inputs = inputsOf(type, typed);
  const change = {
    asked: measured(type, typed),
    stood,
    read: () => latestToday(type),
    // A clinic may have added another one meanwhile.
    isMade: (now: string, asked: string, before: string) => now === asked && before !== asked,
    send: () => createIndication(inputs),
  };
  try {
    const outcome = await submit(`capture ${type}`, typed, () => sendAndVerify(change));
    return outcome.success || outcome.message ? outcome : { success: false, message: failure };
  } catch (trouble) {
    const advice = areNumbers(inputs) ? wordsFor(trouble) : 'Please write each value as a number, such as 5.4';
    return refusalOf(trouble, `${failure}\n\n${advice}`);
  }
}
