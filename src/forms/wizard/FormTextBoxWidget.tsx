import { useId, useState } from 'react';
import { StyleSheet, TextInput, type TextInputInstance } from 'react-native';
import { status } from '../../kit/theme/status';
import { FieldFrame, fieldText, hintColor, withoutRing } from '../FieldFrame';
import { isEmail } from '../isEmail';
import type { CheckedBlockProps } from './blocks';
import { textInputTypeMap } from './textInputTypeMap';
import { useChecked } from './useChecked';

interface Props extends CheckedBlockProps<string> {
  hint?: string | null;
  /** A key of `textInputTypeMap`. */
  inputType?: string | null;
  initialValue?: string | null;
  invalidEmailText?: string;
  /** What was wrong with an earlier answer. Goes with the first letter. */
  errorText?: string | null;
  maxLines?: number;
  /** Of a box for several lines; it grows with its text. */
  height?: number;
}

/** How long a press takes: a message that comes in between moves the button away from under the finger. */
const PRESS = 200;

/** A text of one line or several. */
export function FormTextBoxWidget({ maxLines = 1, height, ...props }: Props) {
  const { name, label, hint, inputType, onChanged } = props;
  const { value, error, change, checkOnceLeft, frame, control } = useText(props);
  const [inUse, setInUse] = useState(false);
  const errorId = useId();
  const isDisabled = !onChanged;
  return (
    <FieldFrame ref={frame} label={label ?? ''} error={error} errorId={errorId} inUse={inUse}>
      <TextInput
        ref={control}
        autoCapitalize="sentences"
        {...textInputTypeMap[inputType ?? '']}
        multiline={maxLines > 1}
        editable={!isDisabled}
        value={value}
        onChangeText={change}
        onFocus={() => setInUse(true)}
        onBlur={() => {
          setInUse(false);
          checkOnceLeft();
        }}
        placeholder={hint ?? undefined}
        placeholderTextColor={hintColor()}
        aria-label={label || hint || name}
        aria-disabled={isDisabled}
        aria-invalid={error !== null}
        aria-describedby={error === null ? undefined : errorId}
        accessibilityHint={error ?? undefined}
        style={[
          styles.input,
          fieldText(),
          maxLines > 1 && [styles.lines, { minHeight: height }],
          isDisabled && styles.disabled,
        ]}
      />
    </FieldFrame>
  );
}

function useText(props: Props) {
  const { name, inputType, initialValue, required, onChanged, onValidate } = props;
  const { validationText, invalidEmailText = 'Invalid Email Address.', errorText } = props;
  const [outsideError, setOutsideError] = useState(errorText || null);
  const mistakeIn = (text: string): string | null => {
    if (required && !text.trim()) return validationText ?? 'This field is required.';
    return inputType === 'email' && text && !isEmail(text) ? invalidEmailText : null;
  };
  const field = useChecked<string, TextInputInstance>({
    name,
    initialValue: initialValue ?? '',
    mistakeIn,
    onValidate,
  });

  const change = (typed: string) => {
    // Phones like to add a blank when they fill in an address.
    const text = inputType === 'email' ? typed.trim() : typed;
    setOutsideError(null);
    field.change(text);
    onChanged?.({ [name]: text });
  };
  const checkOnceLeft = () => {
    setTimeout(() => field.frame.current && field.check(), PRESS);
  };
  return { ...field, error: field.error ?? outsideError, change, checkOnceLeft };
}

const styles = StyleSheet.create({
  input: { ...withoutRing, flex: 1, minWidth: 0, minHeight: 50, paddingHorizontal: 15, paddingVertical: 10 },
  lines: { textAlignVertical: 'top' },
  disabled: { borderRadius: 8, backgroundColor: status.control.tint },
});
