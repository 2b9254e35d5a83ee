import { createIndication, getIndications } from '../../../clients/health-record/indications';
import { wordsFor } from '../../../core/http/wordsFor';
import { type Outcome, onRecord } from '../../../forms/flow/Outcome';
import { submit } from '../../../forms/flow/submit';
import { forgetAnswers } from '../../../kit/Load';
import { areNumbers, inputsOf, type Typed } from './captures';
import type { IndicationType } from './indicators';

/** What the record holds as today's latest value. */
async function latestToday(graph: IndicationType): Promise<string | null> {
  const { dataPoints } = await getIndications({ graph, dateType: 'today' });
  return dataPoints[0]?.point ?? null;
}

/**
 * Sends what was typed. What the record does not take is refused with its reasons; where it gives none, with `failure` and
 * what the member can do about it.
 */
export async function storeReading(type: IndicationType, typed: Typed, failure: string): Promise<Outcome> {
  const inputs = inputsOf(type, typed);
  const failed = (...more: string[]): Outcome => ({ success: false, message: [failure, ...more].join('\n\n') });
  const change = {
    read: () => latestToday(type),
    isMade: (now: string | null, before: string | null) => now !== before,
    send: () => createIndication(inputs),
  };
  try {
    const outcome = await submit(`capture ${type}`, typed, () => onRecord(change));
    if (outcome.success || outcome.isUnknown) forgetAnswers();
    if (outcome.success || outcome.message) return outcome;
    return failed();
  } catch (trouble) {
    return failed(areNumbers(inputs) ? wordsFor(trouble) : 'Please write each value as a number, such as 5.4');
  }
}
