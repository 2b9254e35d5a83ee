import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useId, useState } from 'react';
import { StyleSheet, TextInput, type TextInputInstance } from 'react-native';
import type { FormEntry } from '../core/models/FormEntry';
import { getColor } from '../core/style';
import { IconButton } from '../kit/IconButton';
import { FieldFrame, fieldText, hintColor, withoutRing } from './FieldFrame';
import { keyboardFor } from './keyboards';
import { type FieldProps, useField } from './useField';

const capitalsOf = ({ textCapitalization, type }: FormEntry) =>
  textCapitalization ?? (type === 'name' || type === 'surname' ? 'words' : 'none');

/** A field that is typed into. */
export function TextField({ form, entry }: FieldProps) {
  const { text, error, frame, control } = useField<TextInputInstance>({ form, entry });
  const [inUse, setInUse] = useState(false);
  const [showPassword, setShowPassword] = useState(false);
  const errorId = useId();
  const isPassword = entry.type === 'password';
  return (
    <FieldFrame ref={frame} label={entry.label} error={error} errorId={errorId} inUse={inUse}>
      <TextInput
        ref={control}
        {...keyboardFor(entry, form.fields)}
        autoCapitalize={capitalsOf(entry)}
        secureTextEntry={isPassword && !showPassword}
        value={text}
        onChangeText={(typed) => form.change(entry, typed)}
        onFocus={() => {
          setInUse(true);
          form.visit(entry);
        }}
        onBlur={() => setInUse(false)}
        onSubmitEditing={() => form.enter(entry)}
        enterKeyHint={entry === form.fields.at(-1) ? 'go' : 'next'}
        blurOnSubmit={false}
        placeholder={entry.hint}
        placeholderTextColor={hintColor()}
        aria-label={entry.label}
        aria-invalid={error !== null}
        aria-describedby={error === null ? undefined : errorId}
        accessibilityHint={error ?? undefined}
        style={[styles.input, fieldText()]}
      />
      {isPassword && (
        <IconButton
          icon={showPassword ? EyeOff : Eye}
          label={showPassword ? 'Hide password' : 'Show password'}
          onPress={() => setShowPassword(!showPassword)}
          color={getColor('CustomForm', showPassword ? 'color2' : 'color1')}
          size={20}
        />
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  input: { ...withoutRing, flex: 1, minWidth: 0, paddingHorizontal: 15, paddingVertical: 10 },
});
