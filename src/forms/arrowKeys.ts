import { type KeyDownEvent, Platform } from 'react-native';

/**
 * How many items an arrow key moves the focus in a grid of `columns`; 0 for any other key.
 * On phones the system moves the focus itself.
 */
export function stepOf({ nativeEvent: { key } }: KeyDownEvent, columns = 1): number {
  const steps: Record<string, number> = { ArrowDown: columns, ArrowUp: -columns, ArrowRight: 1, ArrowLeft: -1 };
  return Platform.OS === 'web' ? (steps[key] ?? 0) : 0;
}

/** Returns a key handler that moves the focus within a group of controls. */
export const moveFocus =
  (columns = 1) =>
  (event: KeyDownEvent): void => {
    const step = stepOf(event, columns);
    if (step === 0) return;
    event.preventDefault();
    const group = event.currentTarget as unknown as HTMLElement;
    const controls = Array.from(group.querySelectorAll<HTMLElement>('[tabindex]:not([aria-disabled])'));
    controls[controls.indexOf(event.target as unknown as HTMLElement) + step]?.focus();
  };
