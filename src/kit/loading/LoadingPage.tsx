import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { SHARED_WITHIN } from '../../core/spinnerDelay';
import { TapGuard } from '../TapGuard';
import { fill } from '../theme/layout';
import type { Task } from '../useTask';
import { Inert } from './Inert';
import { LoadingWidget } from './LoadingWidget';
import { SendingWidget } from './SendingWidget';

interface Props {
  children: ReactNode;
  /** The spinner covers the children while this runs. */
  task: Task;
  /** Adds a cancel button to the spinner, except for a `commit`: that can't be undone. */
  cancellable?: boolean;
  /** Cancelling also closes the page. */
  popOnCancel?: boolean;
  /**
   * Skips the spinner's delay. For requests sent from pages above this one: its own content must not flash up before
   * the answer.
   */
  atOnce?: boolean;
}

/** Keeps the text for a moment. If another wait follows at once, the page would flash between the two. */
function useLingering(text: string | null): string | null {
  const [shown, setShown] = useState(text);
  if (text !== null && text !== shown) setShown(text);
  useEffect(() => {
    if (text !== null) return;
    const timer = setTimeout(() => setShown(null), SHARED_WITHIN);
    return () => clearTimeout(timer);
  }, [text]);
  return shown;
}

/** A page that a spinner can cover. */
export function LoadingPage({ children, task, cancellable, popOnCancel, atOnce }: Props) {
  const text = useObserver(task.loading);
  const shown = useLingering(text);
  const { close } = usePage();
  const cancel = () => {
    // Cancel first: an answer could still come while the page slides away.
    task.cancel();
    if (popOnCancel) close();
  };
  return (
    <View style={fill}>
      <Inert isCovered={text !== null}>{children}</Inert>
      {shown !== null && (
        <View collapsable={false} style={StyleSheet.absoluteFill}>
          {cancellable && !task.isCommitted ? (
            <LoadingWidget text={shown} isOver={text === null} onCancel={cancel} />
          ) : (
            <SendingWidget atOnce={atOnce} text={shown} isOver={text === null} />
          )}
          <TapGuard />
        </View>
      )}
    </View>
  );
}
