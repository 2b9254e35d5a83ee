import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import { useFieldFocus } from '../useFieldFocus';
import { BlockChecksContext } from './BlocksForm';
import type { CheckedBlockProps } from './blocks';

interface Rules<Value> {
  initialValue: Value;
  isEmpty: (value: Value) => boolean;
  /** Another error in an answer, in words for the member; null if there is none. */
  mistakeIn?: (value: Value) => string | null;
}

/** The value and the error of a block. It also registers the block with the surrounding form. */
export function useValidation<Value, Control extends HostInstance = HostInstance>(
  { name, required, validationText, onValidate }: Omit<CheckedBlockProps<never>, 'onChanged'>,
  { initialValue, isEmpty, mistakeIn }: Rules<Value>,
) {
  const form = use(BlockChecksContext);
  const { frame, control, focusField } = useFieldFocus<Control>();
  const [value, setValue] = useState(initialValue);
  const [error, setError] = useState<string | null>(null);
  // The owner may check the block as soon as it hears of a change, before the block has rendered it.
  const latest = useRef(value);

  const change = (next: Value) => {
    latest.current = next;
    setValue(next);
    setError(null);
  };

  const findMistake = (): string | null => {
    if (!isEmpty(latest.current)) return mistakeIn?.(latest.current) ?? null;
    return required ? (validationText ?? 'This field is required.') : null;
  };
  const check = (): string | null => {
    const mistake = findMistake();
    setError(mistake);
    onValidate?.({ [name]: mistake === null });
    return mistake;
  };

  const checkForForm = useEffectEvent(check);
  const [block] = useState(() => ({ check: () => checkForForm(), focusField }));
  useEffect(() => form?.join(block), [form, block]);

  return { value, latest, error, change, check, frame, control, enter: () => form?.root.enter(block) };
}
