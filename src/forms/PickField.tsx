import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useId, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { getColor } from '../core/style';
import { Text } from '../kit/Text';
import { FieldFrame, fieldText, hintColor, withoutRing } from './FieldFrame';
import { type FieldProps, useField } from './useField';

interface Props extends FieldProps {
  onPress: () => void;
}

/** A field that is not typed into: a tap leads to where its text is chosen. */
export function PickField({ form, entry, onPress }: Props) {
  const { text, error, frame, control } = useField({ form, entry });
  const [inUse, setInUse] = useState(false);
  const errorId = useId();
  return (
    <FieldFrame ref={frame} label={entry.label} error={error} errorId={errorId} inUse={inUse}>
      <Pressable
        ref={control}
        role="button"
        onPress={() => {
          form.visit(entry);
          onPress();
        }}
        onFocus={() => setInUse(true)}
        onBlur={() => setInUse(false)}
        aria-label={`${entry.label}, ${text || entry.hint}`}
        aria-haspopup="dialog"
        aria-invalid={error !== null}
        aria-describedby={error === null ? undefined : errorId}
        accessibilityHint={error ?? undefined}
        style={({ pressed }) => [styles.control, pressed && styles.pressed]}
      >
        <Text style={[fieldText(), styles.text, !text && { color: hintColor() }]}>{text || entry.hint}</Text>
        <ChevronDown color={getColor('CustomForm', 'color1')} size={24} />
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
  text: { flex: 1 },
});
