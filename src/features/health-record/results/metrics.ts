import type { WearableDataModel, WearableModel } from '../../../clients/health-record/summary/WearableModel';
import type { HealthValue } from '../../../core/HealthValue';
import type { AppIconName } from '../AppIcons';
import type { Measurement } from './DataSeverityRanges';
import type { IndicationType } from './indicators';

export type Metric = Exclude<Measurement, IndicationType>;

interface Description {
  /** The key in the back end's answer. */
  place: Exclude<keyof WearableModel, 'deviceName'>;
  /** The title of its tile. */
  name: string;
  /** The title of its tab. */
  tab: string;
  /** The title on its own page. */
  title: string;
  icon: AppIconName;
  /** The start of the sentence about the average. */
  average: string;
  /** Decimals of the average. */
  digits?: number;
  about: string;
  nothingYet: { title: string; text: string };
  /** Shown when there is no average. */
  noAverage: string;
}

/** The metrics of a fitness device, in the order of the tabs. */
export const metrics: Readonly<Record<Metric, Description>> = {
  heartRate: {
    place: 'wearableHeartRateDataModel',
    name: 'Heart Rate',
    tab: 'Heart Rate',
    title: 'Heart Rate',
    icon: 'pulse',
    average: 'Your average resting heart rate',
    about:
      'Heart rate is an important indicator of your cardiovascular health. It is used as one of the data points in determining your Health Summary, providing insights into your overall wellbeing. Make sure to use accurate and reliable sources for heart rate data to ensure the most accurate Health Summary.',
    nothingYet: {
      title: 'No heart rate data available',
      text: "We're sorry, but there is no heart rate data available.",
    },
    noAverage: "Your resting heart rate couldn't be calculated.",
  },
  steps: {
    place: 'wearableStepsDataModel',
    name: 'Average',
    tab: 'Steps',
    title: 'Steps',
    icon: 'steps',
    average: 'Your average step count',
    about:
      'Steps is a measure of your physical activity level and can provide insights into your overall fitness. The app can capture your steps data from your compatible fitness device.',
    nothingYet: { title: 'No steps data available', text: "We're sorry, but there is no steps data available." },
    noAverage: "Your steps couldn't be calculated.",
  },
  calories: {
    place: 'wearableCaloriesDataModel',
    name: 'Calories',
    tab: 'Calories',
    title: 'Calories',
    icon: 'flame',
    average: 'Your average calorie count',
    digits: 1,
    about:
      'Calories burned are a measure of the energy your body expends throughout the day. It can help you track the effectiveness of your physical activities and manage your fitness goals. In the app, you can view your daily calories burned and use the filter function to see your calories burned over the week. This information can provide insights into your overall physical activity and help you make informed decisions about your fitness routine and calorie intake.',
    nothingYet: { title: 'No calories data available', text: "We're sorry, but there is no calories data available." },
    noAverage: "Calories burnt couldn't be calculated.",
  },
  stress: {
    place: 'wearableStressDataModel',
    name: 'Stress',
    tab: 'Stress',
    title: 'Stress',
    icon: 'brain',
    average: 'Your average stress level',
    about:
      "Stress is how we react when we feel under pressure or threatened. It usually happens when we are in a situation that we don't feel we can manage or control. It’s an important indicator of mental and physical health.",
    nothingYet: { title: 'No stress data available', text: "We're sorry, but there is no stress data available." },
    noAverage: "Your stress levels couldn't be calculated.",
  },
  vO2Max: {
    place: 'wearableOxygenSaturationDataModel',
    name: 'Vo2 Max',
    tab: 'V02 Max',
    title: 'VO2 Max',
    icon: 'wind',
    average: 'Your average VO2 Max level',
    about:
      "VO2 max is a measure of your maximum oxygen uptake during exercise, and it's an indicator of your cardiovascular fitness. A higher VO2 max generally indicates better cardiovascular health. Monitoring your VO2 max can help you gauge your cardiovascular fitness level and adjust your exercise routine to improve your overall health and fitness.",
    nothingYet: { title: 'No VO2 data available', text: "We're sorry, but there is no VO2 max data available." },
    noAverage: "Your VO2 Max couldn't be calculated.",
  },
  sleep: {
    place: 'wearableSleepDataModel',
    name: 'Sleep',
    tab: 'Sleep',
    title: 'Sleep',
    icon: 'moon',
    average: 'Your average sleep duration',
    digits: 1,
    about:
      'Sleep is a vital aspect of overall health and well-being. In the app, you can track your sleep duration, quality and patterns. Understanding your sleep can help you identify any issues or trends that may impact your health and daily activities.',
    nothingYet: { title: 'No sleep data available', text: "We're sorry, but there is no sleep data available." },
    noAverage: "Your sleep rate couldn't be calculated.",
  },
};

export const metricNames = Object.keys(metrics) as Metric[];

/** The first value that is not empty. A device may send empty values before it. */
export function firstOf(data?: WearableDataModel): HealthValue | null {
  const value = data?.points.find(({ point }) => point !== null);
  return value ? { ...value, unit: data?.unit } : null;
}
