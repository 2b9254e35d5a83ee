import { PickBox } from './PickBox';
import { type FieldProps, useField } from './useField';

interface Props extends FieldProps {
  onPress: () => void;
}

/** A form field that opens a picker. */
export function PickField({ form, entry, onPress }: Props) {
  const { label, hint } = entry;
  return <PickBox {...useField({ form, entry })} label={label} hint={hint} onPress={onPress} />;
}
