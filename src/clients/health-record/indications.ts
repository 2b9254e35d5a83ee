import { localTime } from '../../core/dates';
import { type HealthValue, isIn, type Unit } from '../../core/HealthValue';
import { failureReasonOf, isRefusalStatus } from '../../core/http/http';
import { nullOnError } from '../../core/log/nullOnError';
import type { Result } from '../../core/models/Result';
import { formatDecimal, parseNumber } from '../../core/numbers';
import { list, needed, nested, record, recordsFromJson, refuse, required, text } from '../../core/records';
import { parseReply, reportFailure } from '../call';
import { settle, unknown } from '../settle';
import type { GraphRange } from './GraphRange';
import { Indication } from './indications/Indication';
import { answerIn, callHealthRecord, fetchHealthRecord } from './requests';

/** The values that have a graph. */
export type GraphName = 'bmi' | 'bloodpressure' | 'cholesterol' | 'glucose' | 'healthscore';

export interface IndicationModel {
  /** The newest first. Only that one has a source and an exact day. */
  dataPoints: readonly HealthValue[];
}

export async function getIndications(
  { graph, dateType }: { graph: GraphName; dateType: GraphRange },
  signal?: AbortSignal,
): Promise<IndicationModel> {
  const read = (body: string) => Indication.fromJson(body);
  const { data, source, lastUpdated } = await callHealthRecord(`graph/${graph}`, read, {
    question: { dateType },
    signal,
  });
  const { unit } = data;
  const [newest, ...earlier] = data.data.dataPoints.map((value) => ({ ...value, unit }));
  return { dataPoints: [{ ...needed(newest, 'value'), source, lastUpdated }, ...earlier] };
}

/** What members can measure themselves, with the record's name for it and the unit that the app asks for. */
const capturable = {
  weight: { name: 'Weight', unit: 'kg' },
  height: { name: 'Height', unit: 'cm' },
  waistSize: { name: 'Waist Size', unit: 'cm' },
  // The record's own name is cut off like this.
  hipSize: { name: 'Hip Circumferenc', unit: 'cm' },
  systolicBP: { name: 'Systolic Blood Pressure', unit: 'mmHg' },
  diastolicBP: { name: 'Diastolic Blood Pressure', unit: 'mmHg' },
  totalCholesterol: { name: 'Total Cholesterol', unit: 'mmol' },
  glucose: { name: 'Glucose', unit: 'mmol' },
} satisfies Record<string, { name: string; unit: Unit }>;

export interface IndicationInputModel {
  indicationType: keyof typeof capturable;
  /** As the member typed it. */
  value: string;
}

/** The format in which the record accepts a value. */
class IndicationInputItem extends record({ name: required(text), code: text, type: text, unit: text }) {}

class IndicationData extends record({ name: text, code: text, value: required(text), unit: text }) {}

class AddCapturedIndication extends record({ indicators: required(list(nested(IndicationData))) }) {}

class SubmitIndicationResponse extends record({
  status: text,
  message: text,
  data: nested(AddCapturedIndication),
}) {}

class InputError extends record({ message: required(list(text)) }) {}

/** The type "number" means whole numbers. All others need decimals, even "82.0". */
const formatNumber = (value: number, type: string | null): string =>
  type === 'number' ? value.toFixed(0) : formatDecimal(value);

/**
 * The values in the record's format, or none if it accepts no values at all. Fails when one isn't a number, isn't
 * accepted, or would be read in another unit.
 */
async function indicatorsFrom(inputs: readonly IndicationInputModel[]): Promise<IndicationData[]> {
  const read = (body: string) => recordsFromJson(IndicationInputItem, body);
  const items = await reportFailure('phr_inputs', callHealthRecord('inputs/indications', read, { question: null }));
  if (items.length === 0) return [];
  return inputs.map(({ indicationType, value }) => {
    const asked = capturable[indicationType];
    const { name, code, type, unit } = needed(
      items.findLast((item) => item.name === asked.name),
      indicationType,
    );
    if (!isIn(asked.unit, unit)) refuse(indicationType, asked.unit, unit);
    return new IndicationData({
      name,
      code,
      value: formatNumber(needed(parseNumber(value), indicationType), type),
      unit,
    });
  });
}

/** Weight in kilograms, height in centimetres. */
export const bmiOf = ({ weight, height }: { weight: number; height: number }): number => weight / (height / 100) ** 2;

/** The new value to show: the BMI for a weight and a height, or "128/82" for two pressures. */
function measuredValue(indicators: readonly IndicationData[]): string {
  const numberOf = (wanted: string) => Number(indicators.find(({ name }) => name === wanted)?.value);
  const bmi = bmiOf({ weight: numberOf(capturable.weight.name), height: numberOf(capturable.height.name) });
  return Number.isFinite(bmi) ? bmi.toFixed(1) : indicators.map(({ value }) => value).join('/');
}

async function submit(indicators: IndicationData[]): Promise<Result> {
  const reply = await fetchHealthRecord('submit/indications', { question: { date: localTime(), indicators } });
  if (isRefusalStatus(reply.status) && failureReasonOf(reply.status) !== 'signed out') {
    const reasons = await nullOnError(null, () => InputError.fromJson(reply.text).message);
    return { status: 'refused', message: reasons?.join('\n\n') || null };
  }
  const { status, message, data } = parseReply(answerIn(reply).text, (body) => SubmitIndicationResponse.fromJson(body));
  // The record may refuse with a good HTTP status. The meaning of any other word is unknown.
  if (/^(fail|error)/i.test(status ?? '')) return { status: 'refused', message };
  if (status && !/^(success|ok$)/i.test(status)) return unknown;
  return { status: 'accepted', message: 'New entry created', data: measuredValue(needed(data, 'data').indicators) };
}

/**
 * Adds the member's own measurements. A refusal has the record's reasons, or no message. On success `data` is the new
 * value. Rejects only when nothing was sent.
 */
export async function createIndication(inputs: readonly IndicationInputModel[]): Promise<Result> {
  const indicators = await indicatorsFrom(inputs);
  return indicators.length > 0
    ? settle('phr_submit_indications', () => submit(indicators))
    : { status: 'refused', message: "Couldn't save this information, please try again later." };
}
