import { useState } from 'react';
import { ChoiceSheet } from './ChoiceSheet';
import { PickField } from './PickField';
import type { FieldProps } from './useField';

/** A field whose text is one of the entry's options. */
export function ChoiceField({ form, entry }: FieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  const choose = (option: string) => {
    setIsOpen(false);
    form.change(entry, option);
  };
  return (
    <>
      <PickField form={form} entry={entry} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <ChoiceSheet
          title={entry.label}
          options={entry.options ?? []}
          chosen={form.show(entry).text}
          onChoose={choose}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}
