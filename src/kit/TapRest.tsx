import { type ReactElement, useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Observer, useObserver } from '../core/Observer';

/** How long the second tap of an unsteady finger may take. */
const DOUBLE_TAP = 300;
/** How long a button stands before a tap on it may move money or book something: nobody has read its page sooner. */
const READING = 1000;
/** What comes later than this after a touch is not taken for the place of the first tap. */
const RECENT = 1000;

/** Count what has come into sight or gone from it: pages, dialogs and main buttons; and main buttons alone. */
const changes = new Observer(0);
const buttonChanges = new Observer(0);
const count = (counter: Observer<number>): void => counter.setValue(counter.latest + 1);

const NEVER = Number.NEGATIVE_INFINITY;
let lastTouch = NEVER;
/** The same, but for what rests the taps by itself. */
let lastRealTouch = NEVER;

/** The app's outermost view tells of every touch, and so does each box over it, which a browser keeps beside the app. */
export function noteTouch(): false {
  lastTouch = performance.now();
  lastRealTouch = lastTouch;
  return false;
}

/** Whether the member has just touched the app, or on a phone a site within it. */
export const hasJustTouched = (): boolean => performance.now() - lastRealTouch < RECENT;

/** Whether all has stood still for so long that a tap was meant for what is there, or nobody taps. */
function useHasStood(counter: Observer<number>, time: number): boolean {
  const change = useObserver(counter);
  const [settled, setSettled] = useState<number | null>(null);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // A slow phone draws it late, and nobody sees it before.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setSettled(change), time);
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [change, time]);
  return settled === change || performance.now() - lastTouch > RECENT;
}

function countButton(): void {
  count(buttonChanges);
  count(changes);
}

/** What stands under the finger has changed by itself: a tap that is already on its way was not meant for it. */
export function restTaps(): void {
  if (lastTouch !== NEVER) lastTouch = performance.now();
  countButton();
}

/** For a page's main button: whatever stood in its place, no tap on that must reach it, however late it came. */
export function useTapRest(label: string): void {
  // Before anything is painted, so that no tap slips through.
  // biome-ignore lint/correctness/useExhaustiveDependencies: under another label it is another button
  useLayoutEffect(() => {
    restTaps();
    return countButton;
  }, [label]);
}

/**
 * Stands last in every page and dialog, and takes the taps for a moment once another one has come into sight under a
 * finger: the second tap was not meant for it. Keyboard and screen reader are not held up.
 */
export function TapRest() {
  // Before anything is painted, so that no tap slips through.
  useLayoutEffect(() => {
    count(changes);
    return () => count(changes);
  }, []);
  return useHasStood(changes, DOUBLE_TAP) ? null : <Cover />;
}

/** A main button that moves money or books something: it sleeps until its page can have been read. */
export function SleepingAtFirst({ children }: { children: (isAwake: boolean) => ReactElement }) {
  const isAwake = useHasStood(buttonChanges, READING);
  return (
    <View>
      {children(isAwake)}
      {/* Several taps in a row are one: the last of them was not meant for it either, and its time begins anew. */}
      {!isAwake && <Cover onTap={() => count(buttonChanges)} />}
    </View>
  );
}

function Cover({ onTap }: { onTap?: () => void }) {
  const take = () => {
    onTap?.();
    return false;
  };
  // An empty view is no view at all on a phone, unless it is told to stay.
  return <View collapsable={false} style={StyleSheet.absoluteFill} onStartShouldSetResponder={take} />;
}
