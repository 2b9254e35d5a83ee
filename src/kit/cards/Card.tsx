import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colour } from '../../core/style';
import { Touchable } from '../Touchable';

interface Props {
  /** A dark colour. Without it the card is white with a border. */
  background?: string;
  /** Makes the whole card a button. Leave out if it is only read or has its own controls. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Card({ background, onPress, style, children }: Props) {
  const ground = background
    ? { backgroundColor: background }
    : [styles.lined, { backgroundColor: colour('page'), borderColor: colour('line') }];
  const look = [styles.card, ground, style];
  if (!onPress) return <View style={look}>{children}</View>;
  return (
    <Touchable label={null} onPress={onPress} ripple={colour(background ? 'onDark' : 'ink')} style={look}>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 15, borderRadius: 14 },
  // The border takes a part of the padding, so that the content is aligned with that of a card without one.
  lined: { borderWidth: 1, padding: 14 },
});
