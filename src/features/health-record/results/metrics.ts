import type { WearableModel } from '../../../clients/health-record/summary/WearableModel';
import type { Measurement } from '../../../kit/health/DataSeverityRanges';
import type { IndicationType } from './indicators';

export type Metric = Exclude<Measurement, IndicationType>;

type Place = Exclude<keyof WearableModel, 'deviceName'>;

interface Description {
  /** Where the record has it. */
  place: Place;
  /** Of its tile. */
  name: string;
  /** Code point in `AppIcons`. */
  icon: number;
}

/** What fitness devices measure, in the order in which it is shown. */
export const metrics: Readonly<Record<Metric, Description>> = {
  heartRate: { place: 'wearableHeartRateDataModel', name: 'Heart Rate', icon: 0xe830 },
  steps: { place: 'wearableStepsDataModel', name: 'Average', icon: 0xe80f },
  calories: { place: 'wearableCaloriesDataModel', name: 'Calories', icon: 0xe82b },
  stress: { place: 'wearableStressDataModel', name: 'Stress', icon: 0xe816 },
  vO2Max: { place: 'wearableOxygenSaturationDataModel', name: 'Vo2 Max', icon: 0xe824 },
  sleep: { place: 'wearableSleepDataModel', name: 'Sleep', icon: 0xe823 },
};
