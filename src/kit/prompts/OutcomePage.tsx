import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, hugeText, largeText, textStyleColor, xlargeText } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { Emblem } from '../drawings/Emblem';
import { Fact } from '../Fact';
import { Page } from '../Page';
import { Text } from '../Text';
import { flowing } from './flowing';

export interface OutcomeProps {
  /** Title of the flow that ends here, such as "Add a claim". */
  title: string;
  heading: string;
  /** What it is known by: the other side's number, to copy or to read out over the phone, or an amount. */
  reference?: { label: string; number: string };
  /** What happens next. */
  description: string;
  /** Whom it is about, where that may be one of several. */
  patient?: string;
  onPress: () => void;
  /** What is left to be said or done. */
  children?: ReactNode;
}

interface Props extends OutcomeProps {
  asset: string;
  label: string;
}

/** What the last page of a flow looks like, however it ends. */
export const OutcomePage = ({ title, reference, heading, description, patient, ...page }: Props) => (
  <Page
    centred
    isRead
    appBar={<AppBarWidget title={title} />}
    // Whoever taps on where it was sent must not put the outcome away unread.
    pinned={<WideButtonPrimarySolid sends label={page.label} onPress={page.onPress} />}
  >
    <Emblem asset={page.asset} />
    {reference && (
      <View style={styles.reference}>
        <Text style={[textStyleColor('ErrorPage', 'color8'), styles.centred]}>{reference.label}</Text>
        {/* It must not break, and is large by itself. */}
        <Text selectable maxFontSizeMultiplier={1.3} style={[hugeText, boldText]}>
          {reference.number}
        </Text>
      </View>
    )}
    <Text heading={2} style={[largeText, boldText, styles.heading]}>
      {heading}
    </Text>
    <Text style={[xlargeText, textStyleColor('ErrorPage', 'color8'), styles.description]}>{flowing(description)}</Text>
    {patient && (
      <View style={styles.patient}>
        <Fact label="Patient:" value={patient} />
      </View>
    )}
    {page.children}
  </Page>
);

const styles = StyleSheet.create({
  reference: { alignItems: 'center', gap: 5, marginTop: 30 },
  centred: { textAlign: 'center' },
  heading: { marginTop: 30, marginBottom: 10, textAlign: 'center' },
  description: { maxWidth: 300, textAlign: 'center' },
  patient: { marginTop: 20 },
});
