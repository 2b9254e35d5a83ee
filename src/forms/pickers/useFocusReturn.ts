import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

/** In a browser the keyboard returns to the control that opened a picker, once it closes. */
export function useFocusReturn(): void {
  const [opener] = useState(() => (Platform.OS === 'web' ? (document.activeElement as HTMLElement | null) : null));
  useEffect(() => () => opener?.focus(), [opener]);
}
