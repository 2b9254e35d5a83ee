import { useContext, useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageId } from '../core/Nav';
import { Observer, useObserver } from '../core/Observer';

/** How long the second tap of an unsteady finger may take. */
const DOUBLE_TAP = 300;
/** How long a page stands before a tap on it may move money or book something: nobody has read it sooner. */
const READING = 1000;
/** What comes later than this after a touch is not taken for the place of the first tap. */
const RECENT = 1000;

/** Counts what has come into sight or gone from it: pages, dialogs and main buttons. */
const changes = new Observer(0);
const countChange = (): void => changes.setValue(changes.latest + 1);

const NEVER = Number.NEGATIVE_INFINITY;
let lastTouch = NEVER;
/** The pages whose main button moves money or books something. */
const sending = new Set<string>();
/** Whether a main button has come or gone since such a page last stood still. */
let isUnread = false;

/** The app's outermost view tells of every touch, and so does each box over it, which a browser keeps beside the app. */
export function noteTouch(): false {
  lastTouch = performance.now();
  return false;
}

/** For a page's main button: whatever stood in its place, no tap on that must reach it, however late it came. */
export function useTapRest(label: string, sends: boolean): void {
  const page = useContext(PageId);
  // Before anything is painted, so that no tap slips through.
  // biome-ignore lint/correctness/useExhaustiveDependencies: under another label it is another button
  useLayoutEffect(() => {
    if (lastTouch !== NEVER) noteTouch();
    if (sends) sending.add(page);
    isUnread = true;
    countChange();
    return () => {
      if (sends) sending.delete(page);
      isUnread = true;
    };
  }, [label, sends, page]);
}

/** Several taps in a row are one: the last of them was not meant for it either, and the time begins anew. */
function restLonger(): false {
  countChange();
  return false;
}

/**
 * Stands last in every page and dialog, and takes the taps for a moment once another one has come into sight under a
 * finger: the second tap was not meant for it. Keyboard and screen reader are not held up.
 */
export function TapRest() {
  const page = useContext(PageId);
  const change = useObserver(changes);
  const [settled, setSettled] = useState<number | null>(null);
  // Before anything is painted, so that no tap slips through.
  useLayoutEffect(() => {
    countChange();
    return countChange;
  }, []);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // A slow phone draws it late, and nobody sees it before.
    const frame = requestAnimationFrame(() => {
      const sends = sending.has(page);
      const settle = () => {
        setSettled(change);
        if (sends) isUnread = false;
      };
      timer = setTimeout(settle, sends && isUnread ? READING : DOUBLE_TAP);
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [change, page]);
  const isOver = settled === change || performance.now() - lastTouch > RECENT;
  // An empty view is no view at all on a phone, unless it is told to stay.
  return isOver ? null : (
    <View collapsable={false} style={StyleSheet.absoluteFill} onStartShouldSetResponder={restLonger} />
  );
}
