import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { type Observer, useObserver } from '../../core/Observer';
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

/** A page that a busy view can cover. */
export function LoadingPage({ children, observer, cancellable, popOnCancel, onCancel }: Props) {
  const text = useObserver(observer);
  const { close } = usePage();
  const cancel = () => {
    observer.setValue(null);
    if (popOnCancel) close();
    else onCancel?.();
  };
  return (
    <View style={fill}>
      <Beneath isCovered={text !== null}>{children}</Beneath>
      {text !== null && (
        <Cover observer={observer}>
          <LoadingWidget text={text} onCancel={cancellable ? cancel : undefined} />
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
    <View style={StyleSheet.absoluteFill}>
      {children}
      <TapRest />
    </View>
  );
}
