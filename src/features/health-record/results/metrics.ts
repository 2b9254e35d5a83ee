import type { HealthValue } from '../../../core/HealthValue';
import type { Measurement } from '../../../kit/health/DataSeverityRanges';

/** What a fitness device has measured of one kind. */
export interface DeviceData {
  unit: string;
  points: readonly HealthValue[];
}

export type Metric = Exclude<Measurement, 'bmi' | 'bp' | 'cholesterol' | 'glucose'>;

interface Description {
  /** Of its tile. */
  name: string;
  /** Code point in `AppIcons`. */
  icon: number;
}

/** What fitness devices measure, in the order in which it is shown. */
export const metrics: Readonly<Record<Metric, Description>> = {
  heartRate: { name: 'Heart Rate', icon: 0xe830 },
  steps: { name: 'Average', icon: 0xe80f },
  calories: { name: 'Calories', icon: 0xe82b },
  stress: { name: 'Stress', icon: 0xe816 },
  vO2Max: { name: 'Vo2 Max', icon: 0xe824 },
  sleep: { name: 'Sleep', icon: 0xe823 },
};
