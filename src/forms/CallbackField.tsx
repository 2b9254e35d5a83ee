import { PickField } from './PickField';
import type { FieldProps } from './useField';

/** A field that gets its text from the entry's own `callback`. */
export function CallbackField({ form, entry }: FieldProps) {
  const pick = async () => {
    const text = await entry.callback?.();
    if (typeof text === 'string') form.change(entry, text);
  };
  return <PickField form={form} entry={entry} onPress={() => void pick()} />;
}
