import { StyleSheet, View } from 'react-native';
import { boldText, colour, largeText } from '../../../core/style';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { WideButtonPrimaryOutline } from '../../../kit/buttons/WideButtonPrimaryOutline';
import { Emblem } from '../../../kit/drawings/Emblem';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { captureValue } from './captureValue';
import { indicators } from './indicators';

const choices = ['bmi', 'bloodpressure', 'glucose', 'cholesterol'] as const;

/** The choice of what to capture. It stays open, so that the member can add several values. */
export const CaptureClinicalData = () => (
  <Page appBar={<AppBarWidget title="My Personal Health Record" />}>
    <View style={styles.head}>
      <Text heading={2} style={[largeText, styles.centred]}>
        {'Which Clinical results\n'}
        <Text style={[largeText, boldText, { color: colour('main') }]}>would you like to capture?</Text>
      </Text>
      <Emblem asset="assets/images/no_data_images/qve_clinical_results_no_data.png" />
    </View>
    <View style={styles.choices}>
      {choices.map((type) => (
        <WideButtonPrimaryOutline key={type} label={indicators[type].title} onPress={() => void captureValue(type)} />
      ))}
    </View>
  </Page>
);

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 30, paddingVertical: 10 },
  centred: { textAlign: 'center' },
  choices: { gap: 20, marginTop: 30 },
});
