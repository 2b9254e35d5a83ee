import {
  CategoryValueSleepAnalysis,
  isHealthDataAvailable,
  queryCategorySamples,
  queryStatisticsCollectionForQuantity,
  requestAuthorization,
} from '@kingstinct/react-native-healthkit';
import { Linking } from 'react-native';
import { Constants } from '../Constants';

/** One value for a day, or one period of sleep. */
export interface HealthReading {
  kind: 'steps' | 'distance' | 'calories' | 'heartRate' | 'vo2Max' | 'sleep';
  value: number;
  unit: string;
  from: Date;
  to: Date;
}

/** Health data from an iPhone. Other phones have none. */
export interface Health {
  isAvailable(): boolean;
  /** Shows the phone's permission dialog. iOS doesn't say what the member answered. */
  requestPermission(): Promise<void>;
  /** All data that the member shares, since this local midnight. */
  read(since: Date): Promise<HealthReading[]>;
  openApp(): Promise<void>;
}

const quantities = [
  { kind: 'steps', type: 'HKQuantityTypeIdentifierStepCount', unit: 'count', statistic: 'cumulativeSum' },
  { kind: 'distance', type: 'HKQuantityTypeIdentifierDistanceWalkingRunning', unit: 'm', statistic: 'cumulativeSum' },
  { kind: 'calories', type: 'HKQuantityTypeIdentifierActiveEnergyBurned', unit: 'kcal', statistic: 'cumulativeSum' },
  { kind: 'heartRate', type: 'HKQuantityTypeIdentifierHeartRate', unit: 'count/min', statistic: 'discreteAverage' },
  { kind: 'vo2Max', type: 'HKQuantityTypeIdentifierVO2Max', unit: 'ml/(kg*min)', statistic: 'discreteAverage' },
] as const;
const SLEEP = 'HKCategoryTypeIdentifierSleepAnalysis';
const notAsleep = [CategoryValueSleepAnalysis.inBed, CategoryValueSleepAnalysis.awake];

async function readDays({ kind, type, unit, statistic }: (typeof quantities)[number], since: Date) {
  const filter = { date: { startDate: since } };
  const days = await queryStatisticsCollectionForQuantity(type, [statistic], since, { day: 1 }, { filter, unit });
  return days.flatMap(({ sumQuantity, averageQuantity, startDate, endDate }): HealthReading[] => {
    const value = (sumQuantity ?? averageQuantity)?.quantity;
    return value === undefined || !startDate || !endDate ? [] : [{ kind, value, unit, from: startDate, to: endDate }];
  });
}

async function readNights(since: Date): Promise<HealthReading[]> {
  const stretches = await queryCategorySamples(SLEEP, { limit: 0, filter: { date: { startDate: since } } });
  return stretches
    .filter(({ value }) => !notAsleep.includes(value))
    .map(({ startDate: from, endDate: to }) => ({
      kind: 'sleep',
      value: (to.getTime() - from.getTime()) / Constants.hour,
      unit: 'h',
      from,
      to,
    }));
}

export const health: Health | null = {
  isAvailable: () => isHealthDataAvailable(),
  requestPermission: async () =>
    void (await requestAuthorization({ toRead: [...quantities.map(({ type }) => type), SLEEP] })),
  async read(since) {
    const readings = await Promise.all([...quantities.map((quantity) => readDays(quantity, since)), readNights(since)]);
    return readings.flat();
  },
  openApp: () => Linking.openURL('x-apple-health://'),
};
