import { StyleSheet, View } from 'react-native';
import { NOT_CAPTURED, type PhysicalScreeningDocument } from '../../../clients/health-record/history/entries';
import type { Summary } from '../../../clients/health-record/summary/Summary';
import { Nav } from '../../../core/Nav';
import { boldText, getColor, textStyleColor, xlargeText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { NoDataSection } from '../NoDataSection';
import { spellDate } from '../spellDate';
import { ViewAllButton } from '../ViewAllButton';
import { Missing } from './Missing';
import { Section } from './Section';

const about = {
  icon: 0xe815,
  title: 'My Health Screenings',
  text: 'Health screenings are routine medical tests/measurements that detect potential health problems before they become serious. See your latest health screening below.\nTo view past screenings, tap ‘View all’.',
};

/** A value with what belongs to it. What was never captured has neither a second part nor a unit. */
export const withUnit = (value: string, ...rest: string[]): string =>
  value === NOT_CAPTURED ? value : [value, ...rest].join('');

const groups = (latest: PhysicalScreeningDocument): [heading: string, ...rows: [label: string, value: string][]][] => [
  [
    'Clinical Indicators:',
    ['Blood Pressure', withUnit(latest.bloodPressureSystolic, latest.bloodPressureDiastolic, latest.bloodPressureUnit)],
    ['Glucose', withUnit(latest.glucose, ' ', latest.glucoseUnit)],
    ['Cholesterol', withUnit(latest.cholesterol, ' ', latest.cholesterolUnit)],
  ],
  [
    'Body Measurements:',
    ['Body Mass Index (BMI)', withUnit(latest.bmi, latest.bmiUnit)],
    ['Weight', withUnit(latest.weight, latest.weightUnit)],
    ['Height', withUnit(latest.height, latest.heightUnit)],
    ['Hip Circumference', withUnit(latest.hipCircumference, latest.hipCircumferenceUnit)],
    ['Waist Size', withUnit(latest.waistSize, latest.waistSizeUnit)],
  ],
];

export const ScreeningScreen = ({ summary: { physicalScreenings, status } }: { summary: Summary }) => (
  <Section isGrey title="Health Screenings" about={about}>
    {physicalScreenings ? (
      <Latest screening={physicalScreenings} />
    ) : (
      <Missing status={status.physicalScreening}>
        <NoScreening />
      </Missing>
    )}
  </Section>
);

const NoScreening = () => (
  <NoDataSection
    imagePath="qve_health_screening_no_data"
    title="Unlock your health screenings!"
    text="This section is currently locked as you have no screening data available. To populate this section of your *PHR*, go for a *wellness screening* at your nearest network pharmacy or clinic."
  />
);

const Latest = ({ screening }: { screening: PhysicalScreeningDocument }) => (
  <>
    <Card>
      <Text style={[xlargeText, boldText, textStyleColor('App', 'color1')]}>{screening.source}</Text>
      <Row label="Date:" value={spellDate(screening.date)} />
      <Row label="Smoker Status:" value={screening.smokingStatus} />
      {groups(screening).map(([heading, ...rows]) => (
        <View key={heading}>
          <Text style={[boldText, textStyleColor('App', 'color1'), styles.heading]}>{heading}</Text>
          {rows.map(([label, value]) => (
            <Row key={label} label={label} value={value} />
          ))}
        </View>
      ))}
    </Card>
    <ViewAllButton of="screenings" onPress={() => void Nav.push('/ScreeningDetails')} />
  </>
);

const Row = ({ label, value }: { label: string; value: string }) => (
  <View style={[styles.row, { borderColor: getColor('App', 'color6') }]}>
    <Text>{label}</Text>
    <Text style={value !== NOT_CAPTURED ? boldText : textStyleColor('App', 'color8')}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  heading: { marginTop: 10, marginBottom: 5 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 15,
    paddingVertical: 8,
    borderBottomWidth: 1,
  },
});
