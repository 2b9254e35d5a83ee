import { ChoiceBox } from './ChoiceBox';
import { type FieldProps, useField } from './useField';

export function ChoiceField({ form, entry }: FieldProps) {
  return (
    <ChoiceBox
      {...useField({ form, entry })}
      options={entry.options ?? []}
      onChoose={(option) => form.change(entry, option)}
    />
  );
}
