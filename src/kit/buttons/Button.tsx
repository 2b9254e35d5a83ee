import type { LucideProps } from 'lucide-react-native';
import type { ComponentType } from 'react';
import { type Insets, Platform, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { boldText, getColor, mediumText } from '../../core/style';
import { WordIcon } from '../icons/WordIcon';
import { breakAtSlashes } from '../lineBreaks';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { status } from '../theme/status';
import { useIsLargeText } from '../useIsLargeText';

export interface ButtonProps {
  label: string;
  /** For screen readers, if several buttons have the same label. It must begin with the label. */
  spoken?: string;
  /** Without it the button is disabled. */
  onPress?: () => void;
}

interface Props extends ButtonProps {
  color: string;
  /** Makes the button solid. */
  background?: string;
  capitals?: boolean;
  icon?: ComponentType<LucideProps>;
  hitSlop?: Insets;
  /** The largest text scale, if there is no room for more. */
  mostEnlarged?: number;
  style: ViewStyle;
  textStyle?: TextStyle;
}

/** All buttons share the colours of this key. */
export const buttonColor = (slot: 'color1' | 'color5' | 'color8'): string => getColor('WideButtonPrimaryOutline', slot);

/** The base of all buttons: a pill with a label. */
export function Button({
  label,
  spoken = label,
  onPress,
  capitals,
  icon,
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
  // Phones shrink a long label to one line. Browsers and large letters may use two. Large capitals are too wide.
  const isLarge = useIsLargeText();
  const isCapital = capitals && !isLarge;
  const words = isLarge ? breakAtSlashes(label) : label;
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
        {icon && <WordIcon icon={icon} color={color} />}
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
  // Half the height of a usual button. Rounder corners would cut into several lines of large text.
  pill: { borderRadius: 32, justifyContent: 'center', maxWidth: '100%', paddingVertical: 8 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  // Otherwise a browser cuts off a long word instead of breaking it.
  label: { flexShrink: 1, minWidth: 0, textAlign: 'center' },
  capitals: { letterSpacing: 0.3 },
  faint: { opacity: 0.5 },
});
