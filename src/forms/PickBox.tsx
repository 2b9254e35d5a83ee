import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { type Ref, useId, useState } from 'react';
import { type HostInstance, Keyboard, Pressable, StyleSheet, type TextStyle } from 'react-native';
import { getColor, xlargeText } from '../core/style';
import { Text } from '../kit/Text';
import { describedBy } from './FieldError';
import { FieldFrame, hintColor, withoutRing } from './FieldFrame';

interface Props {
  frame?: Ref<HostInstance>;
  control?: Ref<HostInstance>;
  label: string;
  labelStyle?: TextStyle;
  text: string;
  hint?: string;
  error?: string | null;
  /** Opens the picker. Without it the box is disabled. */
  onPress?: () => void;
}

/** Looks like a text field, but a tap opens a picker. */
export function PickBox({ frame, control, label, text, hint = '', error = null, onPress, labelStyle }: Props) {
  const [inUse, setInUse] = useState(false);
  const press = () => {
    // Otherwise a phone keeps the previous field focused, and its keyboard covers the picker.
    Keyboard.dismiss();
    onPress?.();
  };
  const errorId = useId();
  return (
    <FieldFrame
      ref={frame}
      label={label}
      labelStyle={labelStyle}
      error={error}
      errorId={errorId}
      inUse={inUse}
      isDisabled={!onPress}
    >
      <Pressable
        ref={control}
        role="button"
        disabled={!onPress}
        onPress={press}
        onFocus={() => setInUse(true)}
        onBlur={() => setInUse(false)}
        aria-label={[label, text || hint].filter(Boolean).join(', ')}
        aria-haspopup="dialog"
        {...describedBy(errorId, error)}
        style={({ pressed }) => [styles.control, pressed && styles.pressed]}
      >
        <Text style={[xlargeText, styles.text, !text && { color: hintColor() }]}>{text || hint}</Text>
        <ChevronDown color={getColor('CustomForm', onPress ? 'color1' : 'color8')} size={24} />
      </Pressable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  control: {
    ...withoutRing,
    flex: 1,
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 15,
    paddingVertical: 10,
  },
  pressed: { opacity: 0.85 },
  text: { flex: 1, minWidth: 0 },
});
