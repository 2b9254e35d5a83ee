import { StyleSheet, View } from 'react-native';
import { boldText, colour, largeText } from '../../../core/style';
import { Text } from '../../../kit/Text';
import { DetailsPage } from '../DetailsPage';

const sources = [
  {
    heading: 'Data Sources',
    text: 'Data obtained from the following sources contribute to your Health Summary. As more data/information becomes available to your Health Summary, the more ‘complete’ your Health Summary becomes.',
  },
  {
    heading: 'Consultations',
    text: 'Data obtained from physical consultations with healthcare professionals have the highest weighting and impact on your Health Summary. Regular visits to your doctor or healthcare provider provide valuable data for a more accurate assessment of your health and wellness.',
  },
  {
    heading: 'Pharmacy',
    text: 'Data obtained from wellness screenings done at a pharmacy has a higher weighting against your Health Summary than the data sources below. Do regular screenings for a comprehensive view of your health and wellness!',
  },
  {
    heading: 'Fitness Devices',
    text: 'Fitness Devices Data obtained from your wearable device (e.g. Apple Watch, FitBit, Garmin, Polar, Suunto, Striiv, TomTom) or fitness app (e.g. Google Fit, Strava) has a higher weighting against your Health Summary than the data sources below. Sync your fitness device regularly to ensure that the fitness data is made available to your Health Summary.',
  },
  {
    heading: 'Self-captured Data',
    text: 'Manually inputted health readings contribute to your Health Summary. Note however that self-captured data has a lower weighting than any other source listed above. It is important to regularly capture and input data from reliable sources for a more accurate assessment of your health and wellness.',
  },
];

export const DataSource = () => (
  <DetailsPage isRead>
    {sources.map(({ heading, text }) => (
      <View key={heading} style={styles.source}>
        <Text heading={2} style={[largeText, boldText, { color: colour('main') }]}>
          {heading}
        </Text>
        <Text>{text}</Text>
      </View>
    ))}
  </DetailsPage>
);

const styles = StyleSheet.create({ source: { gap: 10, marginBottom: 30 } });
