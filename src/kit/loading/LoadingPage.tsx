import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { SEAM } from '../../core/patience';
import { TapRest } from '../TapRest';
import { fill } from '../theme/layout';
import type { Attempt } from '../useAttempt';
import { Beneath } from './Beneath';
import { LoadingWidget } from './LoadingWidget';
import { SendingWidget } from './SendingWidget';

interface Props {
  children: ReactNode;
  /** While it goes on, the busy view covers the children. */
  attempt: Attempt;
  /** The busy view has a button that ends the waiting. Without it what goes on cannot be taken back. */
  cancellable?: boolean;
  /** The button closes the page too. It is not there for what cannot be taken back: nobody would hear what became of it. */
  popOnCancel?: boolean;
  /** What is sent comes from pages above this one: none of its own content is to be seen again before the answer. */
  atOnce?: boolean;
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
export function LoadingPage({ children, attempt, cancellable, popOnCancel, atOnce }: Props) {
  const text = useObserver(attempt.loading);
  const shown = useLingering(text);
  const { close } = usePage();
  const cancel = () => {
    // Before the page has slid away, an answer could still come.
    attempt.cancel();
    if (popOnCancel) close();
  };
  return (
    <View style={fill}>
      <Beneath isCovered={text !== null}>{children}</Beneath>
      {shown !== null && (
        <View collapsable={false} style={StyleSheet.absoluteFill}>
          {cancellable && !(popOnCancel && attempt.isCommitted) ? (
            <LoadingWidget text={shown} isOver={text === null} onCancel={cancel} />
          ) : (
            <SendingWidget atOnce={atOnce} text={shown} isOver={text === null} onLeave={() => close()} />
          )}
          <TapRest />
        </View>
      )}
    </View>
  );
}
