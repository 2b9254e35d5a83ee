import { type ReactNode, useEffect, useRef } from 'react';
import { type HostInstance, Platform, View } from 'react-native';
import { returnFocus } from '../returnFocus';
import { fill } from '../theme/layout';

interface Props {
  isCovered: boolean;
  children: ReactNode;
}

/** `aria-hidden` alone would leave the buttons in a browser's tab order. Answers the way to open the content again. */
function shut(content: HTMLElement): () => void {
  const inUse = document.activeElement as HTMLElement | null;
  content.inert = true;
  return () => {
    content.inert = false;
    if (document.activeElement === document.body) returnFocus(inUse);
  };
}

/** Content under an overlay: it stays as it is, but neither keyboard nor screen reader get there. */
export function Beneath({ isCovered, children }: Props) {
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
