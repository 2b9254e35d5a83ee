import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { restoreFocus } from './restoreFocus';

/** In a browser, returns the focus to the control that opened this view, once the view closes. */
export function useRestoreFocus(): void {
  const [opener] = useState(() => (Platform.OS === 'web' ? (document.activeElement as HTMLElement | null) : null));
  useEffect(() => () => restoreFocus(opener), [opener]);
}
