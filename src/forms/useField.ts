import { useCallback, useSyncExternalStore } from 'react';
import type { HostInstance } from 'react-native';
import type { FormEntry } from '../core/models/FormEntry';
import type { FormState } from './FormState';
import { useFieldFocus } from './useFieldFocus';

export interface FieldProps {
  readonly form: FormState;
  readonly entry: FormEntry;
}

/** Connects a field to its form: what it shows, and the refs of its views. */
export function useField<Control extends HostInstance = HostInstance>({ form, entry }: FieldProps) {
  const { frame, control, focusField } = useFieldFocus<Control>();
  const subscribe = useCallback(
    (redraw: () => void) => form.join(entry, { redraw, focusField }),
    [form, entry, focusField],
  );
  const read = () => form.show(entry);
  const { label, hint } = entry;
  return { label, hint, ...useSyncExternalStore(subscribe, read, read), frame, control };
}
