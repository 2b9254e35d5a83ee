/** What a member can capture herself. */
export type IndicationType = 'bmi' | 'bp' | 'cholesterol' | 'glucose';

interface Indicator {
  title: string;
  /** Code points in `AppIcons`. */
  icon: number;
  /** Of a large tile, faintly behind its value. */
  backgroundIcon?: number;
}

export const indicators: Readonly<Record<IndicationType, Indicator>> = {
  bmi: { title: 'BMI', icon: 0xe829 },
  bp: { title: 'Blood Pressure', icon: 0xe828, backgroundIcon: 0xe80d },
  cholesterol: { title: 'Cholesterol', icon: 0xe82c, backgroundIcon: 0xe806 },
  glucose: { title: 'Glucose', icon: 0xe82f },
};
