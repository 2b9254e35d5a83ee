import { StyleSheet } from 'react-native';
import { boldText, largeText, textStyleColor } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { Emblem } from '../drawings/Emblem';
import { Page } from '../Page';
import { Text } from '../Text';

export interface OutcomeProps {
  /** Title of the flow that ends here, such as "Add a claim". */
  title: string;
  heading: string;
  description: string;
  onPress: () => void;
}

interface Props extends OutcomeProps {
  asset: string;
  label: string;
  indent: `${number}%`;
}

/** What the last page of a flow looks like, however it ends. */
export function OutcomePage({ title, heading, description, onPress, asset, label, indent }: Props) {
  return (
    <Page
      centred
      appBar={<AppBarWidget title={title} />}
      pinned={<WideButtonPrimarySolid label={label} onPress={onPress} />}
    >
      <Text heading={2} style={[largeText, boldText, styles.text]}>
        {heading}
      </Text>
      <Text style={[largeText, textStyleColor('ErrorPage', 'color8'), styles.text, { marginHorizontal: indent }]}>
        {description}
      </Text>
      <Emblem asset={asset} />
    </Page>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: 20, textAlign: 'center' } });
