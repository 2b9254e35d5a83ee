import { useEffect, useRef } from 'react';
import { type HostInstance, Platform } from 'react-native';

/** In a browser the keyboard begins at the child of this index. Null leaves it where it is. */
export function useFocusOnChild(index: number | null) {
  const parent = useRef<HostInstance>(null);
  useEffect(() => {
    const { children } = (parent.current ?? {}) as Partial<HTMLElement>;
    if (index !== null && Platform.OS === 'web') (children?.[index] as HTMLElement | undefined)?.focus();
  }, [index]);
  return parent;
}
