import { useCallback, useRef, useSyncExternalStore } from 'react';
import type { HostInstance } from 'react-native';
import type { FormEntry } from '../core/models/FormEntry';
import { useReveal } from '../kit/Page';
import type { FormState } from './FormState';

export interface FieldProps {
  readonly form: FormState;
  readonly entry: FormEntry;
}

/** What the field shows, and the refs by which the form takes the member there: its whole frame and its control. */
export function useField<Control extends HostInstance = HostInstance>({ form, entry }: FieldProps) {
  const reveal = useReveal();
  const frame = useRef<HostInstance>(null);
  const control = useRef<Control>(null);
  const subscribe = useCallback(
    (redraw: () => void) => {
      const focus = () => {
        control.current?.focus();
        reveal(frame.current);
      };
      return form.join(entry, { redraw, focus });
    },
    [form, entry, reveal],
  );
  const read = () => form.show(entry);
  return { ...useSyncExternalStore(subscribe, read, read), frame, control };
}
