/** How a measured value is to be taken; "none" where there is no number. */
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
}

/** Of a blood pressure the upper number is judged. Sleep is in hours. */
const scales = {
  bmi: {
    isBad: (v) => v <= 18.5 || v >= 30,
    isNeutral: (v) => v <= 20.5 || v >= 28,
    low: 18.5,
    span: 11.5,
    isFullWhenBad: true,
  },
  bloodpressure: {
    isBad: (v) => v <= 30 || v >= 140,
    isNeutral: (v) => v <= 50 || v >= 135,
    low: 30,
    span: 110,
    isFullWhenBad: true,
  },
  cholesterol: { isBad: (v) => v > 5.1, isNeutral: (v) => v > 4.6, low: 4.5, span: 5.2 - 4.5 },
  glucose: {
    isBad: (v) => v <= 4.4 || v >= 6.7,
    isNeutral: (v) => v <= 4.7 || v >= 5.5,
    low: 4.4,
    span: 2.3,
    isFullWhenBad: true,
  },
  heartRate: { isBad: (v) => v <= 60 || v > 100, isNeutral: (v) => v <= 65, low: 60, span: 40 },
  steps: { isBad: (v) => v <= 4875, isNeutral: (v) => v <= 6625, low: 4000, span: 3500 },
  calories: { isBad: (v) => v <= 700, low: 500, span: 1000 },
  stress: { isBad: (v) => v >= 67, isNeutral: (v) => v >= 50, low: 75, span: -25 },
  vO2Max: { isBad: (v) => v <= 33, low: 30, span: 16 },
  sleep: { isBad: (v) => v <= 4 || v >= 9, isNeutral: (v) => v <= 7, low: 4, span: 5, isFullWhenBad: true },
} satisfies Record<string, Scale>;

export type Measurement = keyof typeof scales;

export interface Judgement {
  severity: DataTypeSeverity;
  /** How far the ring around the value is filled; from 1 on it is full. */
  percentage: number;
}

function severityOf({ isBad, isNeutral }: Scale, value: number): DataTypeSeverity {
  if (isBad(value)) return 'bad';
  return isNeutral?.(value) ? 'neutral' : 'good';
}

/** How a value is to be taken, and how far it fills its ring. One at or below the low end of its scale fills it too. */
export function judge(measurement: Measurement, value: number | null): Judgement {
  if (value === null || Number.isNaN(value)) return { severity: 'none', percentage: 0 };
  const scale: Scale = scales[measurement];
  const severity = severityOf(scale, value);
  const share = (value - scale.low) / scale.span;
  const isFull = share <= 0 || (severity === 'bad' && scale.isFullWhenBad);
  return { severity, percentage: isFull ? 1 : share };
}

/** Of the ring. `severityWords` say the same. */
export const severityColors: Readonly<Record<DataTypeSeverity, string>> = {
  none: '#E53F35',
  bad: '#E53F35',
  neutral: '#FFC107',
  good: '#0FA958',
};

export const severityWords: Readonly<Record<DataTypeSeverity, string>> = {
  none: '',
  bad: 'Out of range',
  neutral: 'A little out of range',
  good: 'In a good range',
};
