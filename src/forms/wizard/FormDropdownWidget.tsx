import { useState } from 'react';
import { ChoiceSheet } from '../ChoiceSheet';
import { PickBox } from '../PickBox';
import type { CheckedBlockProps } from './blocks';
import { useChecked } from './useChecked';

interface Props extends CheckedBlockProps<string> {
  options: readonly string[];
  hint?: string | null;
  initialValue?: string | null;
}

/** One option of a list. */
export function FormDropdownWidget(props: Props) {
  const { name, label, options, hint, initialValue, required, validationText, onChanged, onValidate } = props;
  const mistakeIn = (option: string) => (required && !option ? (validationText ?? 'This field is required.') : null);
  const field = useChecked({ name, initialValue: initialValue ?? '', mistakeIn, onValidate });
  const [isOpen, setIsOpen] = useState(false);

  const choose = (option: string) => {
    setIsOpen(false);
    field.change(option);
    onChanged?.({ [name]: option });
  };
  return (
    <>
      <PickBox
        frame={field.frame}
        control={field.control}
        label={label ?? ''}
        text={field.value}
        hint={hint ?? ''}
        error={field.error}
        onPress={onChanged && (() => setIsOpen(true))}
      />
      {isOpen && (
        <ChoiceSheet
          title={label || hint || ''}
          options={options}
          chosen={field.value}
          onChoose={choose}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}
