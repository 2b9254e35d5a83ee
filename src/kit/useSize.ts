import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import type { HostInstance, LayoutChangeEvent } from 'react-native';

interface Size {
  width: number;
  height: number;
}

/**
 * Measures a view before it is first painted. Spread the second part on the view.
 * If the size is known, pass it as `expected`: this saves a browser from computing the layout.
 */
export function useSize(expected?: Size) {
  const ref: Ref<HostInstance> = useRef(null);
  const [size, setSize] = useState<Size>(expected ?? { width: 0, height: 0 });
  const isKnown = expected !== undefined;
  useLayoutEffect(() => {
    if (isKnown) return;
    const { offsetWidth: width = 0, offsetHeight: height = 0 } = ref.current ?? {};
    setSize({ width, height });
  }, [isKnown]);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    if (width !== size.width || height !== size.height) setSize({ width, height });
  };
  return [size, { ref, onLayout }] as const;
}
