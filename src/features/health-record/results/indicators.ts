import type { GraphName } from '../../../clients/health-record/indications';
import type { AppIconName } from '../AppIcons';

export type IndicationType = Exclude<GraphName, 'healthscore'>;

interface Indicator {
  title: string;
  /** The title within a sentence. */
  name: string;
  icon: AppIconName;
  /** Shown faintly behind the value; a tile with one is large. */
  backgroundIcon?: AppIconName;
  /** Used when the back end sends no unit. */
  unit: string;
  /** The unit inside a ring, if it is written differently there. */
  unitInRing?: string;
  nothingYet: { title: string; text: string };
}

/** In the order of the tabs. */
export const indicators: Readonly<Record<IndicationType, Indicator>> = {
  bmi: {
    title: 'BMI',
    name: 'BMI',
    icon: 'weight',
    unit: 'kg/m2',
    nothingYet: {
      title: 'No BMI data available',
      text: "Looks like there is no BMI data available. For this data to reflect, consider going for a wellness screening if you have not yet done so, or manually add your BMI data. Note that self-captured BMI data will have a lower impact on your Health Summary than data obtained at a doctor's consultation or wellness screening.",
    },
  },
  bloodpressure: {
    title: 'Blood Pressure',
    name: 'blood pressure',
    icon: 'gauge',
    backgroundIcon: 'activity',
    unit: 'mmHg',
    unitInRing: 'mmHG',
    nothingYet: {
      title: 'No blood pressure data captured',
      text: "Your blood pressure data has not been captured yet. For this data to reflect, consider going for a wellness screening if you have not yet done so, or manually input any recent readings. Note that self-captured blood pressure data will have a lower impact on your Health Summary than data obtained at a doctor's consultation or wellness screening. Take charge of your health and ensure your blood pressure data is up to date for accurate insights!",
    },
  },
  cholesterol: {
    title: 'Cholesterol',
    name: 'cholesterol',
    icon: 'drop',
    backgroundIcon: 'drops',
    unit: 'mmol/L',
    nothingYet: {
      title: 'No cholesterol data available',
      text: "We're sorry, but there is no cholesterol data available.",
    },
  },
  glucose: {
    title: 'Glucose',
    name: 'glucose',
    icon: 'syringe',
    unit: 'mmol/L',
    nothingYet: {
      title: 'No glucose data available',
      text: "For this data to reflect, consider going for a wellness screening if you have not yet done so, or manually add your readings below. Note that self-captured glucose data will have a lower impact on your Health Summary than data obtained at a doctor's consultation or wellness screening.",
    },
  },
};

export const indicationTypes = Object.keys(indicators) as IndicationType[];
