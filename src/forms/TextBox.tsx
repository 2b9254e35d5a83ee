import { type ReactNode, type Ref, useId, useState } from 'react';
import {
  type HostInstance,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { noteTyping } from '../kit/untilUserIdle';
import { describedBy } from './FieldError';
import { FieldFrame, fieldText, hintColor, withoutRing } from './FieldFrame';

interface Props extends Omit<TextInputProps, 'children' | 'editable' | 'onChange' | 'value'> {
  frame: Ref<HostInstance>;
  control: Ref<TextInputInstance>;
  label: string;
  labelStyle?: TextStyle;
  text: string;
  hint?: string;
  error: string | null;
  /** Receives the whole text at each change. Without it the box is disabled. */
  onChangeText?: (text: string) => void;
  /** Shown after the text, such as the eye of a password. */
  children?: ReactNode;
}

export function TextBox({ frame, control, label, labelStyle, text, hint, error, children, ...input }: Props) {
  const { onChangeText, onFocus, onBlur } = input;
  const [inUse, setInUse] = useState(false);
  const errorId = useId();
  const isDisabled = !onChangeText;
  return (
    <FieldFrame
      ref={frame}
      label={label}
      labelStyle={labelStyle}
      error={error}
      errorId={errorId}
      inUse={inUse}
      isDisabled={isDisabled}
    >
      <TextInput
        aria-label={label || hint}
        {...input}
        {...describedBy(errorId, error)}
        ref={control}
        value={text}
        placeholder={hint}
        placeholderTextColor={hintColor()}
        editable={!isDisabled}
        aria-disabled={isDisabled}
        onChangeText={(typed) => {
          noteTyping();
          onChangeText?.(typed);
        }}
        onFocus={(event) => {
          setInUse(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setInUse(false);
          onBlur?.(event);
        }}
        style={[styles.input, fieldText(), input.multiline && growing, input.style]}
      />
      {children}
    </FieldFrame>
  );
}

/** For browsers. On phones a multi-line box grows by itself. */
const growing = { fieldSizing: 'content' } as TextStyle;

const styles = StyleSheet.create({
  input: { ...withoutRing, flex: 1, minWidth: 0, minHeight: 50, paddingHorizontal: 15, paddingVertical: 10 },
});
