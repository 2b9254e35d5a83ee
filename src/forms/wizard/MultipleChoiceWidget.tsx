import { useState } from 'react';
import type { BlockProps } from './blocks';
import { OptionList, type OptionLook } from './OptionList';

interface Props extends BlockProps<string[]>, OptionLook {
  initialSelection?: readonly string[];
  allowMultiple?: boolean | null;
}

/** One option of a list, or several in the order in which they were tapped. A second tap takes a choice back. */
export function MultipleChoiceWidget({ name, initialSelection = [], allowMultiple, onChanged, ...look }: Props) {
  const [selection, setSelection] = useState(initialSelection);
  const toggle = (option: string) => {
    const others = selection.filter((chosen) => chosen !== option);
    const isTakenBack = selection.includes(option);
    const next = isTakenBack ? others : [...(allowMultiple ? others : []), option];
    setSelection(next);
    onChanged?.({ [name]: next });
  };
  return <OptionList {...look} allowMultiple={allowMultiple} selection={selection} onPress={onChanged && toggle} />;
}
