import Info from 'lucide-react-native/icons/info';
import { StyleSheet, View } from 'react-native';
import { getBmiInfo, type Measures } from '../../clients/health-score/bodyMass';
import { Nav, usePage } from '../../core/Nav';
import { own } from '../../core/records';
import { boldText, colour, xlargeText } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Banner } from '../../kit/drawings/Banner';
import { Header } from '../../kit/Header';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';

export function BmiResultsPage(measures: Measures) {
  const { close } = usePage();
  const [info, tryAgain] = useLoaded(getBmiInfo, measures);
  if (typeof info === 'string')
    return (
      <Page flush scrolls={false} appBar={<AppBarWidget />}>
        <LoadState state={info} onRetry={tryAgain} />
      </Page>
    );
  return (
    <Page
      appBar={<AppBarWidget />}
      pinned={<WideButtonPrimarySolid label={getString().gotIt} onPress={() => close()} />}
    >
      <Banner asset="assets/images/bmi_header.jpg" />
      <View style={styles.result}>
        {Header.get('Your BMI')}
        <Text style={[styles.value, { color: colour('main') }]}>{info.bmiValue}</Text>
        <Text style={[xlargeText, styles.words]}>{info.description}</Text>
        <MoreAboutIt />
      </View>
    </Page>
  );
}

/** A link to the edition's explanation, if it has one. */
function MoreAboutIt() {
  const address = own(configuration().content, 'bmiInfoUrl');
  const words = 'What is a BMI';
  return (
    typeof address === 'string' && (
      <LinkButton label={words} icon={Info} onPress={() => void Nav.navOnTap(address, { title: words, words })} />
    )
  );
}

const styles = StyleSheet.create({
  result: { alignItems: 'center', gap: 15, paddingTop: 30 },
  value: { ...boldText, fontSize: 60, fontWeight: 700 },
  words: { maxWidth: 300, textAlign: 'center' },
});
