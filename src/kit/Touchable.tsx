import { type ReactNode, type Ref, useState } from 'react';
import {
  type HostInstance,
  type KeyDownEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { colour } from '../core/style';
import { ignoreStrayTaps } from './TapGuard';
import { faded } from './theme/colour';
import { pageGrey } from './theme/status';

export interface TouchableProps
  extends Omit<PressableProps, 'aria-label' | 'accessibilityLabel' | 'children' | 'style' | 'onFocus' | 'onBlur'> {
  ref?: Ref<HostInstance>;
  /** For screen readers. Null reads the texts on it. */
  label: string | null;
  onPress?: () => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The colour of the ripple on Android, and of a row's marks: the same as that of its text. */
  ripple?: string;
  /** A row of a list: it turns grey under the mouse. Its focus ring is inside, as there is no room around it. */
  isRow?: boolean;
}

/** In a browser a tap gives the focus too. On a phone only a keyboard does. */
function isFromKeyboard(target: unknown): boolean {
  const element = target as { matches?: (selector: string) => boolean };
  return element.matches?.(':focus-visible') ?? true;
}

/** In a browser the space bar presses only buttons, but people use it for these too. */
const setBySpace = ['switch', 'checkbox', 'radio'];
const isSpaceOnThese = (role: string, { nativeEvent }: KeyDownEvent): boolean =>
  Platform.OS === 'web' && nativeEvent.key === ' ' && setBySpace.includes(role);

/** The base of everything that can be tapped. Disabled without `onPress`. */
export function Touchable({
  role = 'button',
  label,
  onPress,
  disabled,
  style,
  ripple,
  isRow,
  ...props
}: TouchableProps) {
  const [focused, setFocused] = useState(false);
  const [pointedAt, setPointedAt] = useState(false);
  const ink = colour('ink');
  return (
    <Pressable
      {...props}
      role={role}
      aria-label={label ?? undefined}
      disabled={disabled ?? !onPress}
      onPress={ignoreStrayTaps(onPress)}
      onKeyDown={(event) => {
        props.onKeyDown?.(event);
        if (!isSpaceOnThese(role, event)) return;
        event.preventDefault();
        if (!disabled && !event.nativeEvent.repeat) onPress?.();
      }}
      onFocus={(event) => setFocused(isFromKeyboard(event.target))}
      onBlur={() => setFocused(false)}
      onHoverIn={() => setPointedAt(true)}
      onHoverOut={() => setPointedAt(false)}
      android_ripple={{ color: faded(ripple ?? ink, 0.12), foreground: true }}
      style={({ pressed }) => [
        styles.base,
        style,
        isRow && pointedAt && { backgroundColor: ripple ? faded(ripple, 0.12) : pageGrey },
        pressed && styles.pressed,
        focused && { outlineColor: (isRow && ripple) || ink, ...(isRow ? styles.focusedRow : styles.focused) },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  // Otherwise a double tap in a browser selects the text.
  base: { minHeight: 48, minWidth: 48, overflow: 'hidden', userSelect: 'none' },
  pressed: { opacity: 0.85 },
  focusedRow: { outlineStyle: 'solid', outlineWidth: 2, outlineOffset: -2 },
  // A dark line around a white one, so that one of them is visible on every colour.
  focused: { outlineStyle: 'solid', outlineWidth: 2, outlineOffset: 2, boxShadow: '0 0 0 2px #FFFFFF' },
});
