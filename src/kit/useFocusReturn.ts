import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { returnFocus } from './returnFocus';

/** In a browser, returns the focus to the control that opened this view, once the view closes. */
export function useFocusReturn(): void {
  const [opener] = useState(() => (Platform.OS === 'web' ? (document.activeElement as HTMLElement | null) : null));
  useEffect(() => () => returnFocus(opener), [opener]);
}
