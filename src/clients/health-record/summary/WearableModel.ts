import { convert, type HealthValue } from '../../../core/HealthValue';
import { parseNumber } from '../../../core/numbers';
import { type Kind, list, nested, record } from '../../../core/records';
import { orNothing, phrText } from '../kinds';

/** The record's name for each measurement, and its key in the model. */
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

/** A living person never has 0 here. Devices send it when they measured nothing. */
const neverZero: readonly Place[] = [places.HeartRate, places.v02Max];

/** One kind of measurement over time. */
export interface WearableDataModel {
  unit: string | null;
  points: HealthValue[];
}

/** The measurements of a fitness device. A kind that it never measured is missing. */
export interface WearableModel extends Partial<Record<Place, WearableDataModel>> {
  deviceName: string | null;
}

/** "Heart Rate" is the same as "HeartRate". Null for a kind that this version of the app doesn't know. */
const place: Kind<Place | null> = {
  read: (value, where) => {
    const name = phrText.read(value, where)?.replaceAll(' ', '') ?? '';
    return Object.hasOwn(places, name) ? places[name as keyof typeof places] : null;
  },
};

class WearableEntryPoint extends record({ name: place, value: phrText, unit: phrText }) {}

export class WearableCollectionMeasurements extends record({
  name: phrText,
  date: phrText,
  measurements: orNothing(list(nested(WearableEntryPoint))),
}) {}

interface WearableValue {
  point: string | null;
  date: string | null;
  unit: string | null;
}

interface Group {
  date: string | null;
  point: WearableCollectionMeasurements | null;
}

/** The values in the unit of the newest one: a new device may have other units than the last one. */
function inOneUnit(values: readonly WearableValue[]): WearableDataModel {
  const unit = values.findLast((value) => value.point !== null && value.unit)?.unit ?? null;
  return { unit, points: values.map(({ point, date, unit: own }) => ({ point: convert(point, own, unit), date })) };
}

/** Groups the measurements by kind instead of by date. */
export function wearableModel(groups: readonly Group[]): WearableModel {
  const kinds = new Map<Place, WearableValue[]>();
  for (const { date, point } of groups) {
    for (const { name, value, unit } of point?.measurements ?? []) {
      if (name === null) continue;
      const isMeasured = parseNumber(value ?? '') !== 0 || !neverZero.includes(name);
      kinds.set(name, [...(kinds.get(name) ?? []), { point: isMeasured ? value : null, date, unit }]);
    }
  }
  const models = [...kinds].map(([name, values]) => [name, inOneUnit(values)]);
  return { ...Object.fromEntries(models), deviceName: groups[0]?.point?.name ?? null };
}
