import { useEffect, useRef } from 'react';
import { type HostInstance, Platform } from 'react-native';

/** In a browser, focuses the child at this index, and again when its name changes. Null leaves the focus alone. */
export function useFocusOnChild(index: number | null, name?: string) {
  const parent = useRef<HostInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another name is another child, without the focus
  useEffect(() => {
    const { children } = (parent.current ?? {}) as Partial<HTMLElement>;
    if (index !== null && Platform.OS === 'web') (children?.[index] as HTMLElement | undefined)?.focus();
  }, [index, name]);
  return parent;
}
