import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { boldText, largeText, textStyleColor, xlargeText } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { Emblem } from '../drawings/Emblem';
import { Page } from '../Page';
import { Text } from '../Text';

export interface OutcomeProps {
  /** Title of the flow that ends here, such as "Add a claim". */
  title: string;
  heading: string;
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
export const OutcomePage = ({ title, heading, description, onPress, children, asset, label }: Props) => (
  <Page
    centred
    appBar={<AppBarWidget title={title} />}
    pinned={<WideButtonPrimarySolid label={label} onPress={onPress} />}
  >
    <Emblem asset={asset} />
    <Text heading={2} style={[largeText, boldText, styles.heading]}>
      {heading}
    </Text>
    <Text style={[xlargeText, textStyleColor('ErrorPage', 'color8'), styles.description]}>{description}</Text>
    {children}
  </Page>
);

const styles = StyleSheet.create({
  heading: { marginTop: 30, marginBottom: 10, textAlign: 'center' },
  description: { maxWidth: 300, textAlign: 'center' },
});
