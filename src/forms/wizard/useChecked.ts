import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';
import { useReveal } from '../../kit/Page';
import { BlockChecksContext } from './WizardForm';

interface Rules<Value> {
  name: string;
  initialValue: Value;
  /** What is wrong with a value, in words for the member; null when nothing is. */
  mistakeIn: (value: Value) => string | null;
  onValidate?: (validity: Readonly<Record<string, boolean>>) => void;
}

/** The value of a block, what is wrong with it, and its place in the form around it. */
export function useChecked<Value, Control extends HostInstance = HostInstance>(rules: Rules<Value>) {
  const form = use(BlockChecksContext);
  const reveal = useReveal();
  const frame = useRef<HostInstance>(null);
  const control = useRef<Control>(null);
  const [value, setValue] = useState(rules.initialValue);
  const [error, setError] = useState<string | null>(null);
  // The owner may ask for a check as soon as it hears of a change, before the block has drawn it.
  const latest = useRef(value);

  const change = (next: Value) => {
    latest.current = next;
    setValue(next);
    setError(null);
  };

  const check = (): string | null => {
    const mistake = rules.mistakeIn(latest.current);
    setError(mistake);
    rules.onValidate?.({ [rules.name]: mistake === null });
    return mistake;
  };

  const checkForForm = useEffectEvent(check);
  const pointOut = useEffectEvent(() => {
    control.current?.focus();
    reveal(frame.current);
    // Elsewhere the message is read out as it appears.
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(rules.mistakeIn(latest.current) ?? '');
  });
  useEffect(() => form?.join({ check: () => checkForForm() === null, pointOut: () => pointOut() }), [form]);

  return { value, latest, error, change, check, frame, control };
}
