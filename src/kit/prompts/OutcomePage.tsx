import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, hugeText, largeText, textStyleColor, xlargeText } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { Emblem } from '../drawings/Emblem';
import { Page } from '../Page';
import { Text } from '../Text';
import { flowing } from './flowing';

export interface OutcomeProps {
  /** Title of the flow that ends here, such as "Add a claim". */
  title: string;
  heading: string;
  /** The number under which the other side knows what was asked for: to copy, or to read out over the phone. */
  reference?: { label: string; number: string };
  /** What happens next. */
  description: string;
  onPress: () => void;
  /** What is left to be said or done. */
  children?: ReactNode;
}

interface Props extends OutcomeProps {
  asset: string;
  label: string;
}

/** What the last page of a flow looks like, however it ends. */
export const OutcomePage = ({ title, reference, heading, description, onPress, children, asset, label }: Props) => (
  <Page
    centred
    appBar={<AppBarWidget title={title} />}
    pinned={<WideButtonPrimarySolid label={label} onPress={onPress} />}
  >
    <Emblem asset={asset} />
    {reference && (
      <View style={styles.reference}>
        <Text style={textStyleColor('ErrorPage', 'color8')}>{reference.label}</Text>
        <Text selectable style={[hugeText, boldText]}>
          {reference.number}
        </Text>
      </View>
    )}
    <Text heading={2} style={[largeText, boldText, styles.heading]}>
      {heading}
    </Text>
    <Text style={[xlargeText, textStyleColor('ErrorPage', 'color8'), styles.description]}>{flowing(description)}</Text>
    {children}
  </Page>
);

const styles = StyleSheet.create({
  reference: { alignItems: 'center', gap: 5, marginTop: 30 },
  heading: { marginTop: 30, marginBottom: 10, textAlign: 'center' },
  description: { maxWidth: 300, textAlign: 'center' },
});
