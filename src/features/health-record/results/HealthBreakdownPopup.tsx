import Plus from 'lucide-react-native/icons/plus';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, colour, xlargeText } from '../../../core/style';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { showSheet } from '../../../kit/prompts/showSheet';
import { Text } from '../../../kit/Text';
import { AppIcon } from '../AppIcon';
import type { AppIconName } from '../AppIcons';

const steps: readonly { text: string; icons: readonly AppIconName[] }[] = [
  { text: 'Your basic Health Summary is made up of clinical data', icons: ['clipboard'] },
  {
    text: 'Improve your Health Summary by doing regular wellness and screenings',
    icons: ['clipboard', 'scan'],
  },
  {
    text: 'For the most improved Health Summary, connect your fitness device such as a wearable (Apple Watch, FitBit, Garmin, Polar, Suunto, Striiv, TomTom) or fitness app (GoogleFit, Strava)',
    icons: ['clipboard', 'scan', 'watch'],
  },
];

export function showHealthBreakdown(): void {
  void showSheet({
    title: '',
    label: 'Data points that make up your health summary',
    icon: <AppIcon name="heart" color={colour('main')} size={50} />,
    content: (close) => (
      <View style={styles.popup}>
        <Text heading={2} style={[xlargeText, { color: colour('main') }, styles.centred]}>
          {'Data points that make up\n'}
          <Text style={[xlargeText, boldText, { color: colour('main') }]}>your health summary</Text>
        </Text>
        {steps.map(({ text, icons }) => (
          <View key={text} style={styles.step}>
            <Text>{text}</Text>
            <Formula icons={icons} />
          </View>
        ))}
        <PrimarySolidButton label="Got It!" onPress={close} />
      </View>
    ),
  });
}

const Formula = ({ icons }: { icons: readonly AppIconName[] }) => (
  <View aria-hidden style={styles.formula}>
    {icons.map((icon, index) => (
      <Fragment key={icon}>
        {index > 0 && <Plus color={colour('hint')} size={20} />}
        <AppIcon name={icon} color={colour('main')} size={36} />
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  popup: { gap: 20, padding: 20 },
  centred: { textAlign: 'center' },
  step: { gap: 5 },
  formula: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 50 },
});
