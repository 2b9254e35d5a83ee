import { ChoiceBox } from '../ChoiceBox';
import type { CheckedBlockProps } from './blocks';
import { useValidation } from './useValidation';

interface Props extends CheckedBlockProps<string> {
  options: readonly string[];
  hint?: string | null;
  initialValue?: string | null;
}

export function FormDropdownWidget({ label, labelStyle, options, hint, initialValue, onChanged, ...rules }: Props) {
  const { value, error, change, frame, control } = useValidation(rules, {
    initialValue: initialValue ?? '',
    isEmpty: (option) => !option,
  });
  const choose = (option: string) => {
    change(option);
    onChanged?.({ [rules.name]: option });
  };
  return (
    <ChoiceBox
      frame={frame}
      control={control}
      label={label ?? ''}
      labelStyle={labelStyle}
      text={value}
      hint={hint ?? ''}
      error={error}
      options={options}
      onChoose={onChanged && choose}
    />
  );
}
