import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, hugeText, largeText, textStyleColor, xlargeText } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import type { ButtonProps } from '../buttons/Button';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { Emblem } from '../drawings/Emblem';
import { LabelledValue } from '../LabelledValue';
import { Page } from '../Page';
import { Text } from '../Text';
import { unwrapLines } from './unwrapLines';
import { WayThere } from './WayThere';

export interface OutcomeProps {
  /** The title of the flow, such as "Add a claim". */
  title: string;
  heading: string;
  /** A number to copy or to read out over the phone, or an amount. */
  reference?: { label: string; number: string };
  /** What happens next. */
  description: string;
  /** The person or the account it is about, if there may be several. */
  person?: ComponentProps<typeof LabelledValue>;
  /** A second way out, such as to the page where a mistake can be mended. */
  otherWay?: ButtonProps;
  onPress: () => void;
  /** Anything else to say or do. */
  children?: ReactNode;
}

interface Props extends OutcomeProps {
  asset: string;
  label: string;
}

/** The last page of a flow, for every outcome. */
export const OutcomePage = ({ title, reference, heading, description, person, otherWay, ...page }: Props) => (
  <Page
    centred
    isRead
    appBar={<AppBarWidget title={title} />}
    // `sends` ignores early taps: a second tap on the button that sent the request must not close this page unread.
    pinned={<WideButtonPrimarySolid sends label={page.label} onPress={page.onPress} />}
  >
    <Emblem asset={page.asset} />
    {reference && (
      <View style={styles.reference}>
        <Text style={[textStyleColor('ErrorPage', 'color8'), styles.centred]}>{reference.label}</Text>
        {/* Limits the size, so that the number stays on one line. */}
        <Text selectable maxFontSizeMultiplier={1.3} style={[hugeText, boldText]}>
          {reference.number}
        </Text>
      </View>
    )}
    <Text heading={2} style={[largeText, boldText, styles.heading]}>
      {heading}
    </Text>
    <Text style={[xlargeText, textStyleColor('ErrorPage', 'color8'), styles.description]}>
      {unwrapLines(description)}
    </Text>
    {person?.value && (
      <Text style={styles.person}>
        <LabelledValue {...person} />
      </Text>
    )}
    {page.children}
    {otherWay && (
      <View style={styles.otherWay}>
        <PrimaryOutlineButton {...otherWay} />
      </View>
    )}
    <WayThere after={`${heading} ${description}`} />
  </Page>
);

const styles = StyleSheet.create({
  reference: { alignItems: 'center', gap: 5, marginTop: 30 },
  centred: { textAlign: 'center' },
  heading: { marginTop: 30, marginBottom: 10, textAlign: 'center' },
  description: { maxWidth: 300, textAlign: 'center' },
  person: { marginTop: 20, textAlign: 'center' },
  otherWay: { marginTop: 20 },
});
