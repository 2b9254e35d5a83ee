import { useState } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { withoutBlanks } from '../../core/utils';
import { afterPress } from '../afterPress';
import { isEmail } from '../isEmail';
import { textInputTypeMap } from '../keyboards';
import { TextBox } from '../TextBox';
import type { CheckedBlockProps } from './blocks';
import { useValidation } from './useValidation';

interface Props extends CheckedBlockProps<string> {
  hint?: string | null;
  /** A key of `textInputTypeMap`. */
  inputType?: string | null;
  initialValue?: string | null;
  invalidEmailText?: string;
  /** An error that was found elsewhere. It disappears at the next change. */
  errorText?: string | null;
  maxLines?: number;
  /** The minimum height of a multi-line box, which grows with its text. */
  height?: number;
}

export function FormTextBoxWidget({ maxLines = 1, height, ...props }: Props) {
  const { name, label, labelStyle, hint, inputType, onChanged } = props;
  const { value, error, change, checkOnceLeft, enter, frame, control } = useText(props);
  const isLine = maxLines === 1;
  return (
    <TextBox
      autoCapitalize="sentences"
      {...textInputTypeMap[inputType ?? '']}
      frame={frame}
      control={control}
      label={label ?? ''}
      labelStyle={labelStyle}
      aria-label={label || hint || name}
      text={value}
      hint={hint ?? ''}
      error={error}
      multiline={!isLine}
      onChangeText={onChanged && change}
      onBlur={checkOnceLeft}
      onSubmitEditing={enter}
      enterKeyHint={isLine ? 'next' : 'enter'}
      blurOnSubmit={false}
      style={!isLine && [styles.lines, { minHeight: height }]}
    />
  );
}

function useText({ inputType, initialValue, invalidEmailText, errorText, onChanged, ...rules }: Props) {
  const [outsideError, setOutsideError] = useState(errorText || null);
  const isAddress = inputType === 'email';
  const isNumber = inputType === 'number' || inputType === 'phone';
  const field = useValidation<string, TextInputInstance>(rules, {
    initialValue: initialValue ?? '',
    isEmpty: (text) => !text.trim(),
    mistakeIn: (text) => (isAddress && !isEmail(text) ? (invalidEmailText ?? 'Invalid Email Address.') : null),
  });

  const change = (typed: string) => {
    // Phones often add a blank when they autofill an email address.
    const text = isAddress ? typed.trim() : isNumber ? withoutBlanks(typed) : typed;
    setOutsideError(null);
    field.change(text);
    onChanged?.({ [rules.name]: text });
  };
  const checkOnceLeft = () => afterPress(() => field.frame.current && field.check());
  return { ...field, error: field.error ?? outsideError, change, checkOnceLeft };
}

const styles = StyleSheet.create({ lines: { textAlignVertical: 'top' } });
