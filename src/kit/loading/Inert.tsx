import { type ReactNode, useEffect, useRef } from 'react';
import { type HostInstance, Platform, View } from 'react-native';
import { restoreFocus } from '../restoreFocus';
import { fill } from '../theme/layout';

interface Props {
  isCovered: boolean;
  children: ReactNode;
}

/** `aria-hidden` alone leaves the buttons in a browser's tab order. Returns a function that undoes it. */
function shut(content: HTMLElement): () => void {
  const inUse = document.activeElement as HTMLElement | null;
  content.inert = true;
  return () => {
    content.inert = false;
    if (document.activeElement === document.body) restoreFocus(inUse);
  };
}

/** Content under an overlay. It stays as it is, but keyboard and screen reader can't reach it. */
export function Inert({ isCovered, children }: Props) {
  const view = useRef<HostInstance>(null);
  useEffect(() => {
    if (isCovered && Platform.OS === 'web') return shut(view.current as unknown as HTMLElement);
  }, [isCovered]);
  return (
    <View ref={view} aria-hidden={isCovered} style={fill}>
      {children}
    </View>
  );
}
