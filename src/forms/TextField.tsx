import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { getColor } from '../core/style';
import { IconButton } from '../kit/IconButton';
import { keyboardFor } from './keyboards';
import { TextBox } from './TextBox';
import { type FieldProps, useField } from './useField';

export function TextField({ form, entry }: FieldProps) {
  const [showPassword, setShowPassword] = useState(false);
  const isPassword = entry.type === 'password';
  return (
    <TextBox
      {...useField<TextInputInstance>({ form, entry })}
      {...keyboardFor(entry, form.fields)}
      labelStyle={entry.hidesLabel ? { display: 'none' } : undefined}
      secureTextEntry={isPassword && !showPassword}
      onChangeText={(typed) => form.change(entry, typed)}
      onBlur={() => form.leave(entry)}
      onSubmitEditing={() => form.enter(entry)}
      enterKeyHint={entry === form.fields.at(-1) ? 'go' : 'next'}
      blurOnSubmit={false}
    >
      {isPassword && (
        <IconButton
          icon={showPassword ? EyeOff : Eye}
          label={showPassword ? 'Hide password' : 'Show password'}
          onPress={() => setShowPassword(!showPassword)}
          color={getColor('CustomForm', showPassword ? 'color2' : 'color1')}
          size={20}
        />
      )}
    </TextBox>
  );
}
