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
import { TapCover } from '../kit/TapRest';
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
  /** Ties the message to the control. */
  errorId: string;
  inUse: boolean;
  isDisabled: boolean;
  children: ReactNode;
}

/** A browser would cut a long text off in the middle of a letter; phones do it so. */
const whole = { textOverflow: 'ellipsis' } as TextStyle;

/** What a typed text looks like. The phone places its line by itself. */
export const fieldText = (): TextStyle => ({ ...drawn(xlargeText), ...whole, lineHeight: undefined });
export const hintColor = (): string => getColor('CustomForm', 'color8');

function border(hasError: boolean, inUse: boolean): ViewStyle {
  const thick = customOutlineBorderFocussed();
  const ring = inUse && { boxShadow: `0 0 0 4px ${faded(getColor('CustomForm', 'color1'), 0.12)}` };
  if (hasError) return { ...thick, ...ring, borderColor: status.error.text };
  // The thinner line leaves its room free, so that the text stays where it is when the line thickens.
  return inUse ? { ...thick, ...ring } : { ...customOutlineBorder(), padding: 1 };
}

/** The frame shows that its control is in use; the browser's own ring would stand inside it. */
export const withoutRing: ViewStyle = { outlineStyle: 'solid', outlineWidth: 0 };

/** Stands above a control, which speaks the label itself. */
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
        <TapCover />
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
