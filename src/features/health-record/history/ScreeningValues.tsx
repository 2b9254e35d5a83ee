import { StyleSheet, View } from 'react-native';
import { NOT_CAPTURED, type PhysicalScreeningDocument } from '../../../clients/health-record/history/entries';
import { formatDate } from '../../../core/dates';
import { boldText, colour } from '../../../core/style';
import { Text } from '../../../kit/Text';

/** Joins a value and its unit. "Not Captured" gets no unit. */
export const measurement = (value: string, ...rest: string[]): string =>
  value === NOT_CAPTURED ? value : [value, ...rest].join('');

/** "120/80", or "120" without a lower value. */
const pressureOf = ({ bloodPressureSystolic: upper, bloodPressureDiastolic: lower }: PhysicalScreeningDocument) =>
  lower ? measurement(upper, '/', lower) : upper;

type Group = [heading: string, ...rows: [label: string, value: string][]];

const groups = (screening: PhysicalScreeningDocument, gap: string): Group[] => [
  [
    'Clinical Indicators:',
    ['Blood Pressure', measurement(pressureOf(screening), gap, screening.bloodPressureUnit)],
    ['Glucose', measurement(screening.glucose, ' ', screening.glucoseUnit)],
    ['Cholesterol', measurement(screening.cholesterol, ' ', screening.cholesterolUnit)],
  ],
  [
    'Body Measurements:',
    ['Body Mass Index (BMI)', measurement(screening.bmi, gap, screening.bmiUnit)],
    ['Weight', measurement(screening.weight, gap, screening.weightUnit)],
    ['Height', measurement(screening.height, gap, screening.heightUnit)],
    ['Hip Circumference', measurement(screening.hipCircumference, gap, screening.hipCircumferenceUnit)],
    ['Waist Size', measurement(screening.waistSize, gap, screening.waistSizeUnit)],
  ],
];

interface Props {
  screening: PhysicalScreeningDocument;
  /** Between a value and its unit. */
  gap?: string;
}

export const ScreeningValues = ({ screening, gap = '' }: Props) => (
  <View>
    <Row label="Date:" value={formatDate(screening.date)} />
    <Row label="Smoker Status:" value={screening.smokingStatus} />
    {groups(screening, gap).map(([heading, ...rows]) => (
      <View key={heading}>
        <Text style={[boldText, { color: colour('main') }, styles.heading]}>{heading}</Text>
        {rows.map(([label, value], index) => (
          <Row key={label} label={label} value={value} isLast={index === rows.length - 1} />
        ))}
      </View>
    ))}
  </View>
);

interface RowProps {
  label: string;
  value: string;
  isLast?: boolean;
}

const Row = ({ label, value, isLast }: RowProps) => (
  <View style={[styles.row, !isLast && { borderBottomWidth: 1, borderColor: colour('line') }]}>
    <Text>{label}</Text>
    <Text style={value !== NOT_CAPTURED ? boldText : { color: colour('hint') }}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  heading: { marginTop: 20, marginBottom: 5 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 15,
    paddingVertical: 8,
  },
});
