import type { LucideProps } from 'lucide-react-native';
import type { ComponentType } from 'react';
import { type Insets, Platform, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { boldText, getColor, mediumText } from '../../core/style';
import { breakable } from '../breakable';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { status } from '../theme/status';
import { useIsLarge } from '../useIsLarge';

export interface ButtonProps {
  label: string;
  /** What a screen reader says, where several buttons have the same label. Begins with it. */
  spoken?: string;
  /** A button without an action is shown disabled. */
  onPress?: () => void;
}

interface Props extends ButtonProps {
  color: string;
  /** Of a solid button. */
  background?: string;
  capitals?: boolean;
  icon?: ComponentType<LucideProps>;
  hitSlop?: Insets;
  /** How much larger its letters become at most, where there is no room for more. */
  mostEnlarged?: number;
  style: ViewStyle;
  textStyle?: TextStyle;
}

/** All buttons take their colours under this key, whatever their own name. */
export const buttonColor = (slot: 'color1' | 'color5' | 'color8'): string => getColor('WideButtonPrimaryOutline', slot);

/** What the buttons of the kit have in common: a pill with a label on one line. */
export function Button({
  label,
  spoken = label,
  onPress,
  capitals,
  icon: Icon,
  hitSlop,
  mostEnlarged,
  style,
  textStyle,
  ...colours
}: Props) {
  const isSolid = colours.background !== undefined;
  const isResting = !onPress && isSolid;
  const { text: color, tint: background } = isResting
    ? status.disabled
    : { text: colours.color, tint: colours.background };
  // Phones make a long label smaller. Large letters, and a browser, may need a second line; large capitals are too wide.
  const isLarge = useIsLarge();
  const isCapital = capitals && !isLarge;
  const words = isLarge ? breakable(label) : label;
  const hasOneLine = !isLarge && Platform.OS !== 'web';
  return (
    <Touchable
      label={spoken}
      onPress={onPress}
      ripple={color}
      hitSlop={hitSlop}
      style={[styles.pill, { backgroundColor: background }, style, !onPress && !isSolid && styles.faint]}
    >
      <View style={styles.content}>
        {Icon && <Icon color={color} size={20} />}
        <Text
          numberOfLines={hasOneLine ? 1 : undefined}
          adjustsFontSizeToFit={hasOneLine}
          maxFontSizeMultiplier={mostEnlarged}
          style={[mediumText, boldText, isCapital && styles.capitals, styles.label, { color }, textStyle]}
        >
          {isCapital ? words.toUpperCase() : words}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Half the height of any usual button. Rounder corners would cut into the words of several large lines.
  pill: { borderRadius: 32, justifyContent: 'center', maxWidth: '100%', paddingVertical: 8 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  // A browser would rather cut a long word than break it.
  label: { flexShrink: 1, minWidth: 0, textAlign: 'center' },
  capitals: { letterSpacing: 0.3 },
  faint: { opacity: 0.5 },
});
