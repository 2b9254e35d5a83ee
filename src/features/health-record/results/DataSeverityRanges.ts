import { type HealthValue, isIn, leadingNumber, type Unit } from '../../../core/HealthValue';

/** How a measured value is to be taken; "none" where nobody can say. */
export type DataTypeSeverity = 'none' | 'bad' | 'neutral' | 'good';

interface Scale {
  /** Asked in this order; what is neither is good. */
  isBad: (value: number) => boolean;
  isNeutral?: (value: number) => boolean;
  /** Where the ring around the value begins, and how much of the scale fills it. */
  low: number;
  span: number;
  /** A bad value fills the ring wherever it lies. */
  isFullWhenBad?: boolean;
  /** A value in another unit is not judged. */
  unit?: Unit;
  /** What counts as good, in words. */
  normal?: string;
  /** What is judged, where that is not the whole value. */
  part?: string;
}

const scales = {
  bmi: {
    isBad: (v) => v <= 18.5 || v >= 30,
    isNeutral: (v) => v <= 20.5 || v >= 28,
    low: 18.5,
    span: 11.5,
    isFullWhenBad: true,
    normal: 'Good is more than 20.5 and less than 28.',
  },
  bloodpressure: {
    isBad: (v) => v <= 30 || v >= 140,
    isNeutral: (v) => v <= 50 || v >= 135,
    low: 30,
    span: 110,
    isFullWhenBad: true,
    unit: 'mmHg',
    normal: 'Good is an upper number of less than 135.',
    part: 'Upper number',
  },
  cholesterol: {
    isBad: (v) => v > 5.1,
    isNeutral: (v) => v > 4.6,
    low: 4.5,
    span: 5.2 - 4.5,
    unit: 'mmol',
    normal: 'Good is 4.6 or less.',
  },
  glucose: {
    isBad: (v) => v <= 4.4 || v >= 6.7,
    isNeutral: (v) => v <= 4.7 || v >= 5.5,
    low: 4.4,
    span: 2.3,
    isFullWhenBad: true,
    unit: 'mmol',
    normal: 'Good is more than 4.7 and less than 5.5.',
  },
  heartRate: { isBad: (v) => v <= 60 || v > 100, isNeutral: (v) => v <= 65, low: 60, span: 40 },
  steps: { isBad: (v) => v <= 4875, isNeutral: (v) => v <= 6625, low: 4000, span: 3500 },
  calories: { isBad: (v) => v <= 700, low: 500, span: 1000, unit: 'kcal' },
  stress: { isBad: (v) => v >= 67, isNeutral: (v) => v >= 50, low: 75, span: -25 },
  vO2Max: { isBad: (v) => v <= 33, low: 30, span: 16 },
  sleep: {
    isBad: (v) => v <= 4 || v >= 9,
    isNeutral: (v) => v <= 7,
    low: 4,
    span: 5,
    isFullWhenBad: true,
    unit: 'hours',
  },
} satisfies Record<string, Scale>;

export type Measurement = keyof typeof scales;

export interface Judgement {
  severity: DataTypeSeverity;
  /** How far the ring around the value is filled; from 1 on it is full. */
  percentage: number;
  /** The same in words; empty where nobody can say. */
  words: string;
  /** What counts as good, if the value can be held against it. */
  normal?: string;
}

const words: Readonly<Record<DataTypeSeverity, string>> = {
  none: '',
  bad: 'Out of range',
  neutral: 'A little out of range',
  good: 'In a good range',
};

/** Of what there is no scale for. */
export const notJudged: Judgement = { severity: 'none', percentage: 0, words: words.none };

function severityOf({ isBad, isNeutral }: Scale, value: number): DataTypeSeverity {
  if (isBad(value)) return 'bad';
  return isNeutral?.(value) ? 'neutral' : 'good';
}

const wordsFor = ({ part }: Scale, severity: DataTypeSeverity): string =>
  part ? `${part} ${words[severity].toLowerCase()}` : words[severity];

/**
 * How a value is to be taken: its ring, its word and the sentence beside it all come from here. One at or below the low end
 * of its scale fills the ring too.
 */
export function judge(measurement: Measurement, value: HealthValue): Judgement {
  const scale: Scale = scales[measurement];
  if (scale.unit && !isIn(scale.unit, value.unit)) return notJudged;
  const { normal } = scale;
  const number = leadingNumber(value);
  if (number === null) return { ...notJudged, normal };
  const severity = severityOf(scale, number);
  const share = (number - scale.low) / scale.span;
  const isFull = share <= 0 || (severity === 'bad' && scale.isFullWhenBad);
  return { severity, percentage: isFull ? 1 : share, words: wordsFor(scale, severity), normal };
}

/** Of the ring. */
export const severityColors: Readonly<Record<DataTypeSeverity, string>> = {
  none: '#8A94A6',
  bad: '#E53F35',
  neutral: '#FFC107',
  good: '#0FA958',
};
