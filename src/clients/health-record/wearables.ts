import { list, nested, record, required, whole } from '../../core/records';
import { reportFailure } from '../call';
import type { GraphRange } from './GraphRange';
import { orNothing, phrText } from './kinds';
import { callHealthRecord } from './requests';
import { WearableCollectionMeasurements, type WearableModel, wearableModel } from './summary/WearableModel';

/** One day, week or month. */
class WearableDataGroup extends record({ date: phrText, point: nested(WearableCollectionMeasurements) }) {}

class WearableGraphData extends record({
  dateType: phrText,
  totalDataPoints: whole,
  dataPoints: orNothing(list(nested(WearableDataGroup))),
}) {}

class WearableMeasurement extends record({ name: phrText, unit: phrText, data: required(nested(WearableGraphData)) }) {}

class Wearable extends record({ lastUpdated: phrText, data: required(nested(WearableMeasurement)) }) {}

interface MeasuredPeriod extends WearableModel {
  /** The device has sent nothing, not even kinds of measurements that this version of the app doesn't know. */
  isEmpty: boolean;
}

/** The measurements of the fitness device in a period. */
export async function getWearables(
  { dateType }: { dateType: GraphRange },
  signal?: AbortSignal,
): Promise<MeasuredPeriod> {
  const read = (body: string) => Wearable.fromJson(body);
  const answer = callHealthRecord('graph/wearable', read, { question: { dateType }, signal });
  const { data } = await reportFailure('phr_wearables', answer);
  const groups = data.data.dataPoints ?? [];
  return { ...wearableModel(groups), isEmpty: !groups.some(({ point }) => point?.measurements) };
}
