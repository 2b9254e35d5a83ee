import { useState } from 'react';
import type { BlockProps } from './blocks';
import { OptionList, type OptionLook } from './OptionList';

interface Props extends BlockProps<string[]>, OptionLook {
  initialSelection?: readonly string[];
  allowMultiple?: boolean | null;
  /** Tapping the chosen option again doesn't clear it, so a double tap by accident does no harm. */
  staysChosen?: boolean;
}

/** Lets the member choose one option, or several in the order of the taps. A second tap clears a choice. */
export function MultipleChoiceWidget({ name, initialSelection = [], onChanged, ...props }: Props) {
  const { allowMultiple, staysChosen, ...look } = props;
  const [selection, setSelection] = useState(initialSelection);
  const toggle = (option: string) => {
    const others = selection.filter((chosen) => chosen !== option);
    const isTakenBack = selection.includes(option);
    if (isTakenBack && staysChosen) return;
    const next = isTakenBack ? others : [...(allowMultiple ? others : []), option];
    setSelection(next);
    onChanged?.({ [name]: next });
  };
  return <OptionList {...look} allowMultiple={allowMultiple} selection={selection} onPress={onChanged && toggle} />;
}
