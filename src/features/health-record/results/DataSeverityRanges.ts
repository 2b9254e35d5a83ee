import { type HealthValue, isIn, leadingNumber, type Unit } from '../../../core/HealthValue';

/** How healthy a value is; "none" when it can't be judged. */
export type DataTypeSeverity = 'none' | 'bad' | 'neutral' | 'good';

interface Scale {
  /** Checked before `isNeutral`. A value that is neither is good. */
  isBad: (value: number) => boolean;
  isNeutral?: (value: number) => boolean;
  /** The ring is empty at `low` and full at `low + span`. */
  low: number;
  span: number;
  /** A bad value fills the ring, wherever it lies. */
  isFullWhenBad?: boolean;
  /** A value in another unit is not judged. */
  unit?: Unit;
  /** The good range, as a sentence. */
  normal?: string;
  /** The part of the value that is judged, if not all of it. */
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
  /** The share of the ring that is filled. From 1 on it is full. */
  percentage: number;
  /** The severity in words; null for "none". */
  words: string | null;
  /** The good range, if the value has the unit of the scale. */
  normal?: string;
}

const words = {
  bad: 'Out of range',
  neutral: 'A little out of range',
  good: 'In a good range',
} as const;

/** For values without a scale. */
export const notJudged: Judgement = { severity: 'none', percentage: 0, words: null };

function severityOf({ isBad, isNeutral }: Scale, value: number): keyof typeof words {
  if (isBad(value)) return 'bad';
  return isNeutral?.(value) ? 'neutral' : 'good';
}

const wordsFor = ({ part }: Scale, severity: keyof typeof words): string =>
  part ? `${part} ${words[severity].toLowerCase()}` : words[severity];

/**
 * Judges a value. Its ring, words and good range all come from here, so that they agree. A value at or below `low` fills the
 * ring too.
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

/** Colours of the ring. */
export const severityColors: Readonly<Record<DataTypeSeverity, string>> = {
  none: '#8A94A6',
  bad: '#E53F35',
  neutral: '#FFC107',
  good: '#0FA958',
};
