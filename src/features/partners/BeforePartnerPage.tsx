import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { boldText, largeText, xlargeText } from '../../core/style';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Emblem } from '../../kit/drawings/Emblem';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';

interface Props extends Pick<ComponentProps<typeof Page>, 'appBar'> {
  asset: string;
  heading: string;
  /** What the partner will know of her. */
  text: string;
  /** The button that tells the partner. */
  label: string;
  onPress: () => void;
}

/** Says what a partner will know of the member. Only her tap tells it, whatever has led to this page. */
export const BeforePartnerPage = ({ appBar, asset, heading, text, label, onPress }: Props) => (
  <Page centred isRead appBar={appBar} pinned={<WideButtonPrimarySolid label={label} onPress={onPress} />}>
    <Emblem asset={asset} />
    <Text heading={2} style={[largeText, boldText, styles.text]}>
      {heading}
    </Text>
    <Text style={[xlargeText, styles.text]}>{text}</Text>
  </Page>
);

const styles = StyleSheet.create({ text: { marginTop: 15, textAlign: 'center' } });
