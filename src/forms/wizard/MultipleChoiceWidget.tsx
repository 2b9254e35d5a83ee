import { useState } from 'react';
import type { BlockProps } from './blocks';
import { OptionList, type OptionLook } from './OptionList';

interface Props extends BlockProps<string[]>, OptionLook {
  initialSelection?: readonly string[];
  allowMultiple?: boolean | null;
  /** There is no way back to none: a second tap, as of an unsteady finger, changes nothing. */
  staysChosen?: boolean;
}

/** One option of a list, or several in the order in which they were tapped. A second tap takes a choice back. */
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
