import type { GraphRange } from '../../../clients/health-record/GraphRange';
import type { WearableDataModel } from '../../../clients/health-record/summary/WearableModel';
import { parseNumber } from '../../../core/numbers';
import { formatHours } from './formatHours';
import { firstOf, type Metric, metrics } from './metrics';
import { ranges } from './ranges';

/** The unit and the end of the sentence, which differ between the metrics. */
function endOf(metric: Metric, range: GraphRange, unit: string): string {
  const isToday = range === 'today';
  if (metric === 'heartRate') return isToday ? '' : ` ${unit}`;
  const measured = metric === 'stress' || unit === '' ? unit : ` ${unit}`;
  const stop = metric === 'steps' && range === 'year' ? ' .' : '.';
  return isToday ? measured : measured + stop;
}

/** A sentence with the average of a period, or with today's value. Days without a value are not counted. */
export function getTrackerDescription(metric: Metric, range: GraphRange, data?: WearableDataModel): string {
  const { average, digits, noAverage } = metrics[metric];
  const values = data?.points.flatMap(({ point }) => parseNumber(point ?? '') ?? []) ?? [];
  if (!data || values.length === 0) return noAverage;
  const number = (values.reduce((sum, value) => sum + value) / values.length).toFixed(digits);
  const hours = metric === 'sleep' ? formatHours({ point: number, unit: data.unit }, 'h') : null;
  const value = range === 'today' ? firstOf(data)?.point : number;
  return `${average} ${ranges[range].phrase} is ${hours ?? value}${endOf(metric, range, hours ? '' : (data.unit ?? ''))}`;
}
