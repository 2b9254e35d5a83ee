import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, largeText, mediumText, textStyleColor, xlargeText } from '../../core/style';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { Emblem } from '../drawings/Emblem';
import { Text } from '../Text';
import { WayThere } from './WayThere';

interface Props {
  /** What happened, if the message says what to do about it. */
  title?: string;
  message: string;
  /** The picture's name. */
  asset?: string;
  /** Without a label there is no button. */
  label?: string;
  onPress?: () => void;
  /** More buttons. */
  children?: ReactNode;
}

/** Says inside a page that there is nothing to show, such as below the filters of a list. */
export const EmptySection = ({ title, message, asset = 'no_data', label, onPress, children }: Props) => (
  <View style={styles.nothing}>
    <Emblem asset={asset} />
    <View style={styles.words}>
      {title && (
        <Text heading={2} style={[largeText, boldText, styles.message]}>
          {title}
        </Text>
      )}
      <Text
        aria-live="polite"
        style={[title ? xlargeText : mediumText, textStyleColor('EmptyStateWidget', 'color8'), styles.message]}
      >
        {message}
      </Text>
    </View>
    {label && <PrimaryOutlineButton label={label} onPress={onPress} />}
    {children}
    <WayThere after={message} />
  </View>
);

const styles = StyleSheet.create({
  nothing: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 20 },
  words: { alignItems: 'center', gap: 10 },
  message: { maxWidth: 300, textAlign: 'center' },
});
