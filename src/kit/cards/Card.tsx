import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colour } from '../../core/style';
import { Touchable } from '../Touchable';

interface Props {
  /** A dark colour. Without it the card is white, with a line around it. */
  background?: string;
  /** Opens what the card is about. Without it the card is there to be read, or brings controls of its own. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A box for things that belong together. */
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
  // What stands on it begins where it does on a card without a line.
  lined: { borderWidth: 1, padding: 14 },
});
