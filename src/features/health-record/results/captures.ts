import { Platform, type TextInputProps } from 'react-native';
import type { IndicationInputModel } from '../../../clients/health-record/indications';
import { parseNumber } from '../../../core/numbers';
import type { IndicationType } from './indicators';

type Input = IndicationInputModel['indicationType'];

export type Typed = Readonly<Partial<Record<Input, string>>>;

export interface MeasureField {
  type: Input;
  label: string;
  unit: string;
}

export type Keyboard = Pick<TextInputProps, 'keyboardType'>;

interface Capture {
  intro: string;
  /** Each row holds the fields that stand side by side. */
  rows: readonly (readonly MeasureField[])[];
  keyboard: Keyboard;
}

/** The iPhone's number pad may have a comma instead of a point. */
const numbers: Keyboard = { keyboardType: Platform.select({ ios: 'numbers-and-punctuation', default: 'numeric' }) };
const all: Keyboard = { keyboardType: 'default' };

/** The form for each indicator. */
export const captures: Readonly<Record<IndicationType, Capture>> = {
  bmi: {
    intro:
      "To add your BMI data and body measurements, enter your Weight, Height, Hip Size and Waist size as shown below. This will help you track progress toward your health goals. Remember that self-captured data will have a lower impact on your Health Summary than data obtained at a doctor's consultation or wellness screening.",
    rows: [
      [
        { type: 'weight', label: 'Weight', unit: 'kg' },
        { type: 'height', label: 'Height', unit: 'cm' },
      ],
      [
        { type: 'waistSize', label: 'Waist Size', unit: 'cm' },
        { type: 'hipSize', label: 'Hip Size', unit: 'cm' },
      ],
    ],
    keyboard: numbers,
  },
  bloodpressure: {
    intro:
      'Please enter your blood pressure readings below. Note: Self-captured data has a lower impact on your Health Summary than data from a doctor’s consultation or wellness screening.',
    rows: [
      [
        { type: 'systolicBP', label: 'Systolic', unit: 'mmHg' },
        { type: 'diastolicBP', label: 'Diastolic', unit: 'mmHg' },
      ],
    ],
    keyboard: numbers,
  },
  cholesterol: {
    intro:
      "Please enter your cholesterol readings below. Regular tracking can help you maintain healthy levels and improve your overall wellness. Remember that self-captured cholesterol data will have a lower impact on your Health Summary than data obtained at a doctor's consultation or wellness screening.",
    rows: [[{ type: 'totalCholesterol', label: 'Cholesterol', unit: 'mmol/L' }]],
    keyboard: all,
  },
  glucose: {
    intro:
      "Enter your glucose readings below. Remember that self-captured glucose data will have a lower impact on your Health Summary than data obtained at a doctor's consultation or wellness screening.",
    rows: [[{ type: 'glucose', label: 'Glucose', unit: 'mmol/L' }]],
    keyboard: all,
  },
};

/** The message if a BMI lacks a value. The back end checks the other indicators. */
export function missingIn(type: IndicationType, { weight, height }: Typed): string | null {
  if (type !== 'bmi' || (weight && height)) return null;
  const missing = [!weight && 'weight', !height && 'height'].filter(Boolean);
  return `Please enter your ${missing.join(' & ')}`;
}

/** The values to send. For a BMI, waist and hip size are optional. */
export const inputsOf = (type: IndicationType, typed: Typed): IndicationInputModel[] =>
  captures[type].rows
    .flat()
    .map((field) => ({ indicationType: field.type, value: typed[field.type] ?? '' }))
    .filter(({ value }) => value || type !== 'bmi');

/** False for "7,5", which could mean 7.5 or 75. */
export const areNumbers = (inputs: readonly IndicationInputModel[]): boolean =>
  inputs.every(({ value }) => parseNumber(value) !== null);
