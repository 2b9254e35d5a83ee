import { useEffect, useRef } from 'react';
import { type HostInstance, Platform } from 'react-native';

/** In a browser, focuses the child at this index. Null leaves the focus alone. */
export function useFocusOnChild(index: number | null) {
  const parent = useRef<HostInstance>(null);
  useEffect(() => {
    const { children } = (parent.current ?? {}) as Partial<HTMLElement>;
    if (index !== null && Platform.OS === 'web') (children?.[index] as HTMLElement | undefined)?.focus();
  }, [index]);
  return parent;
}
