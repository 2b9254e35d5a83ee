import { bmiOf, createIndication, getIndications } from '../../../clients/health-record/indications';
import { parseNumber } from '../../../core/numbers';
import { RequestKind } from '../../../forms/flow/RequestKind';
import type { Submission } from '../../../forms/flow/Submission';
import { submit } from '../../../forms/flow/submit';
import { areNumbers, inputsOf, type Typed } from './captures';
import { type IndicationType, indicators } from './indicators';

/** Makes "5.40" and "5.4" equal. */
const format = (values: readonly string[]): string => values.map(parseNumber).join('/');

/** Today's latest value in the record. */
export async function latestToday(graph: IndicationType): Promise<string> {
  const { dataPoints } = await getIndications({ graph, dateType: 'today' });
  return format((dataPoints[0]?.point ?? '').split('/'));
}

/** The value that the record will show for the typed ones. A weight and a height become a BMI. */
function measured(type: IndicationType, typed: Typed): string {
  if (type !== 'bmi') return format(inputsOf(type, typed).map(({ value }) => value));
  return format([bmiOf({ weight: Number(typed.weight), height: Number(typed.height) }).toFixed(1)]);
}

interface Reading {
  type: IndicationType;
  typed: Typed;
  failure: string;
  before?: () => Promise<string | null>;
}

const reading = new RequestKind(
  'reading',
  async ({ type, typed, failure, before }: Reading, request) => {
    const inputs = inputsOf(type, typed);
    const result = await request.send({
      what: `${indicators[type].name} reading`,
      page: '/ClinicalResultsBreakdown',
      // She may measure the same value twice.
      isHarmless: true,
      asked: measured(type, typed),
      before: before?.(),
      read: () => latestToday(type),
      // A changed value alone proves nothing: a clinic may have added another one.
      isMade: (now, asked, before) => now === asked && before !== asked,
      call: () => createIndication(inputs),
    });
    if (result.status !== 'refused' || result.message) return result;
    const message = areNumbers(inputs) ? failure : `${failure}\n\nPlease write each value as a number, such as 5.4`;
    return { ...result, message };
  },
  ({ type }) => type,
);

/**
 * Sends the typed values. A refusal has the back end's reasons; without any it says `failure`.
 * `before` is `latestToday` from before the change, if it was already fetched.
 */
export const storeReading = (
  type: IndicationType,
  typed: Typed,
  failure: string,
  before?: Promise<string | null>,
): Submission => submit(reading, { type, typed, failure, before: before && (() => before) });
