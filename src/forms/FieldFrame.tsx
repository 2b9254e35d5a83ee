import type { ReactNode, Ref } from 'react';
import { type HostInstance, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import {
  boldText,
  customOutlineBorder,
  customOutlineBorderFocussed,
  getColor,
  mediumText,
  xlargeText,
} from '../core/style';
import { TapBlocker } from '../kit/TapGuard';
import { drawn, Text } from '../kit/Text';
import { faded } from '../kit/theme/colour';
import { status } from '../kit/theme/status';
import { FieldError } from './FieldError';

interface Props {
  ref?: Ref<HostInstance>;
  /** May be empty. */
  label: string;
  labelStyle?: TextStyle;
  error: string | null;
  /** Links the message to its control. */
  errorId: string;
  inUse: boolean;
  isDisabled: boolean;
  children: ReactNode;
}

/** A browser would cut a long text in the middle of a letter. Phones add the ellipsis by themselves. */
const whole = { textOverflow: 'ellipsis' } as TextStyle;

/** The style of a typed text. Phones place the line by themselves, so there is no `lineHeight`. */
export const fieldText = (): TextStyle => ({ ...drawn(xlargeText), ...whole, lineHeight: undefined });
export const hintColor = (): string => getColor('CustomForm', 'color8');

function border(hasError: boolean, inUse: boolean): ViewStyle {
  const thick = customOutlineBorderFocussed();
  const ring = inUse && { boxShadow: `0 0 0 4px ${faded(getColor('CustomForm', 'color1'), 0.12)}` };
  if (hasError) return { ...thick, ...ring, borderColor: status.error.text };
  // The padding makes up for the thinner border, so that the text doesn't move when the border thickens.
  return inUse ? { ...thick, ...ring } : { ...customOutlineBorder(), padding: 1 };
}

/** The frame shows the focus, so the browser's own focus ring is not needed. */
export const withoutRing: ViewStyle = { outlineStyle: 'solid', outlineWidth: 0 };

/** Hidden from screen readers, because the control has the same label. */
export const FieldLabel = ({ text, style }: { text: string; style?: TextStyle }) => (
  <Text aria-hidden style={[mediumText, boldText, styles.label, style]}>
    {text}
  </Text>
);

/** The label above a field, its box, and the message below. */
export function FieldFrame({ ref, label, labelStyle, error, errorId, inUse, isDisabled, children }: Props) {
  return (
    <View ref={ref}>
      {label !== '' && <FieldLabel text={label} style={labelStyle} />}
      <View style={[styles.box, border(error !== null, inUse), isDisabled && styles.disabled]}>
        {children}
        <TapBlocker />
      </View>
      {error !== null && <FieldError isLedTo id={errorId} text={error} />}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 5 },
  box: { minHeight: 54, flexDirection: 'row', alignItems: 'center' },
  disabled: { backgroundColor: status.control.tint },
});
