import { PickBox } from './PickBox';
import { type FieldProps, useField } from './useField';

interface Props extends FieldProps {
  onPress: () => void;
}

/** A field that is not typed into: a tap leads to where its text is chosen. */
export function PickField({ form, entry, onPress }: Props) {
  const { label, hint } = entry;
  return <PickBox {...useField({ form, entry })} label={label} hint={hint} onPress={onPress} />;
}
