import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import type { HostInstance, LayoutChangeEvent } from 'react-native';

interface Size {
  width: number;
  height: number;
}

/**
 * How large a view is, known before it is first seen. The second part belongs to the view. Whoever knows the size
 * beforehand saves the browser from measuring the page.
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
