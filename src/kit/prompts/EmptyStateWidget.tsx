import { StyleSheet } from 'react-native';
import { getColor, italicText, textStyleColor } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { Emblem } from '../drawings/Emblem';
import { Page } from '../Page';
import { Text } from '../Text';
import { WayThere } from './WayThere';

interface Props {
  message: string;
  /** The picture's name. */
  asset?: string;
  /** Without a label there is no button. */
  label?: string;
  onPress?: () => void;
  showAppBar?: boolean;
  /** Shown in the app bar. */
  title?: string;
}

/** A page that is empty and says why. */
export function EmptyStateWidget({ message, asset = 'no_data', label, onPress, showAppBar, title }: Props) {
  return (
    <Page
      centred
      background={getColor('EmptyStateWidget', 'color5')}
      appBar={showAppBar ? <AppBarWidget title={title} /> : undefined}
    >
      <Emblem asset={asset} />
      <Text
        heading={title ? 2 : 1}
        style={[italicText(), textStyleColor('EmptyStateWidget', 'color8'), styles.message]}
      >
        {message}
      </Text>
      {label && <PrimaryOutlineButton label={label} onPress={onPress} />}
      <WayThere after={message} />
    </Page>
  );
}

const styles = StyleSheet.create({ message: { maxWidth: 280, margin: 20, textAlign: 'center' } });
