import { type ReactNode, useEffect, useRef } from 'react';
import { type HostInstance, Platform, View } from 'react-native';
import { fill } from '../theme/layout';

interface Props {
  isCovered: boolean;
  children: ReactNode;
}

/** Content under an overlay: it stays as it is, but neither keyboard nor screen reader get there. */
export function Beneath({ isCovered, children }: Props) {
  const view = useRef<HostInstance>(null);
  useEffect(() => {
    // `aria-hidden` alone would leave the buttons in a browser's tab order.
    if (Platform.OS === 'web') (view.current as unknown as HTMLElement).inert = isCovered;
  }, [isCovered]);
  return (
    <View ref={view} aria-hidden={isCovered} style={fill}>
      {children}
    </View>
  );
}
