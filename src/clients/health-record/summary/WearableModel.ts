import { type HealthValue, numberIn } from '../../../core/HealthValue';
import { type Kind, list, moment, nested, record, refuse, text } from '../../../core/records';
import { orNothing } from '../kinds';

/** What the record calls each measurement, and where the model holds it. */
const places = {
  HeartRate: 'wearableHeartRateDataModel',
  Steps: 'wearableStepsDataModel',
  Distance: 'wearableDistanceDataModel',
  Calories: 'wearableCaloriesDataModel',
  v02Max: 'wearableOxygenSaturationDataModel',
  Sleep: 'wearableSleepDataModel',
  Stress: 'wearableStressDataModel',
} as const;

type Place = (typeof places)[keyof typeof places];

/** Nobody who lives has a 0 of these: it is how a device says that it measured nothing. */
const neverZero: readonly Place[] = [places.HeartRate, places.v02Max];

/** One kind of measurement over a time. */
export interface WearableDataModel {
  unit: string | null;
  points: HealthValue[];
}

/** What a fitness device has measured. A kind that it never measured is missing. */
export interface WearableModel extends Partial<Record<Place, WearableDataModel>> {
  deviceName: string | null;
}

/** "Heart Rate" is the same as "HeartRate". A name that the app does not know may stand for anything. */
const place: Kind<Place> = {
  read: (value, where) => {
    const name = text.read(value, where)?.replaceAll(' ', '') ?? '';
    return Object.hasOwn(places, name) ? places[name as keyof typeof places] : refuse(where, 'measurement', value);
  },
  write: (value) => value,
};

class WearableEntryPoint extends record({ name: place, value: orNothing(text), unit: text }) {}

export class WearableCollectionMeasurements extends record({
  name: text,
  date: moment,
  measurements: orNothing(list(nested(WearableEntryPoint))),
}) {}

interface Group {
  date: string | null;
  point: WearableCollectionMeasurements | null;
}

/** Sorts what was measured together by what was measured. */
export function wearableModel(groups: readonly Group[]): WearableModel {
  const model: WearableModel = { deviceName: groups[0]?.point?.name ?? null };
  for (const { date, point } of groups) {
    for (const { name, value, unit } of point?.measurements ?? []) {
      const isMeasured = numberIn(value ?? '') !== 0 || !neverZero.includes(name);
      const points = [...(model[name]?.points ?? []), { point: isMeasured ? value : null, date }];
      model[name] = { unit, points };
    }
  }
  return model;
}
