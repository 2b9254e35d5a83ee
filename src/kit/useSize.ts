import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import type { HostInstance, LayoutChangeEvent } from 'react-native';

/** How large a view is, known before it is first seen. The second part belongs to the view. */
export function useSize() {
  const ref: Ref<HostInstance> = useRef(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  useLayoutEffect(() => {
    const { offsetWidth: width = 0, offsetHeight: height = 0 } = ref.current ?? {};
    setSize({ width, height });
  }, []);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    if (width !== size.width || height !== size.height) setSize({ width, height });
  };
  return [size, { ref, onLayout }] as const;
}
