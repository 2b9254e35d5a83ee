import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { type Observer, useObserver } from '../../core/Observer';
import { SEAM } from '../../core/patience';
import { TapRest } from '../TapRest';
import { fill } from '../theme/layout';
import { Beneath } from './Beneath';
import { LoadingWidget } from './LoadingWidget';

interface Props {
  children: ReactNode;
  /** While it carries a text, the busy view covers the children. */
  observer: Observer<string | null>;
  cancellable?: boolean;
  /** Cancelling closes the page; else it only calls `onCancel`. */
  popOnCancel?: boolean;
  onCancel?: () => void;
}

/** The text stays for a moment: another wait may follow at once, and the page would flash between the two. */
function useLingering(text: string | null): string | null {
  const [shown, setShown] = useState(text);
  if (text !== null && text !== shown) setShown(text);
  useEffect(() => {
    if (text !== null) return;
    const timer = setTimeout(() => setShown(null), SEAM);
    return () => clearTimeout(timer);
  }, [text]);
  return shown;
}

/** A page that a busy view can cover. */
export function LoadingPage({ children, observer, cancellable, popOnCancel, onCancel }: Props) {
  const text = useObserver(observer);
  const shown = useLingering(text);
  const { close } = usePage();
  const cancel = () => {
    observer.setValue(null);
    if (popOnCancel) close();
    else onCancel?.();
  };
  return (
    <View style={fill}>
      <Beneath isCovered={text !== null}>{children}</Beneath>
      {shown !== null && (
        <Cover observer={observer}>
          <LoadingWidget text={shown} isOver={text === null} onCancel={cancellable ? cancel : undefined} />
        </Cover>
      )}
    </View>
  );
}

function Cover({ children, observer }: Pick<Props, 'children' | 'observer'>) {
  // Whoever leaves a busy page ends the waiting: the page must not open busy again.
  useEffect(
    () => () => {
      if (observer.latest !== null) observer.setValue(null);
    },
    [observer],
  );
  return (
    <View collapsable={false} style={StyleSheet.absoluteFill}>
      {children}
      <TapRest />
    </View>
  );
}
