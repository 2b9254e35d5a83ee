import { type ReactElement, useEffect, useLayoutEffect, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Observer, useObserver } from '../core/Observer';
import { holdTaps } from '../core/platform/holdTaps';

/** How long the second tap of an unsteady finger may take. */
const DOUBLE_TAP = 300;
/** How long a button stands before a tap on it may move money or book something: nobody has read its page sooner. */
const READING = 1000;
/** What comes later than this after a touch is not taken for the place of the first tap. */
const RECENT = 1000;

const NEVER = Number.NEGATIVE_INFINITY;
let lastTouch = NEVER;
/** The same, but for what rests the taps by itself. */
let lastRealTouch = NEVER;

/** True for a moment after something has come into sight or gone under a finger: the second tap was not meant for it. */
const isResting = new Observer(false);
let frame = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

function setResting(isNow: boolean): void {
  isResting.setValue(isNow);
  holdTaps(isNow);
}

function rest(): void {
  if (performance.now() - lastTouch > RECENT) return;
  setResting(true);
  cancelAnimationFrame(frame);
  clearTimeout(timer);
  // A slow phone draws it late, and nobody sees it before.
  frame = requestAnimationFrame(() => {
    timer = setTimeout(() => setResting(false), DOUBLE_TAP);
  });
}

/** Whether the last touch began while the taps rested. */
let isStray = false;

/** The app's outermost view tells of every touch, and so does each box over it, which a browser keeps beside the app. */
export function noteTouch(): false {
  isStray = isResting.latest;
  lastTouch = performance.now();
  lastRealTouch = lastTouch;
  return false;
}

/** Whether the member has just touched the app, or on a phone a site within it. */
export const hasJustTouched = (): boolean => performance.now() - lastRealTouch < RECENT;

/** For views that answer touches themselves: whether this one was meant for what it has reached. */
export const takesTap = (): boolean => !isStray;

/** A keyboard and a screen reader press without a finger. In a browser only a finger's click has a count, in `detail`. */
const isByFinger = ({ nativeEvent }: GestureResponderEvent): boolean =>
  'touches' in nativeEvent || ((nativeEvent as { detail?: number }).detail ?? 0) > 0;

/**
 * For everything that can be pressed: leaves out the tap that was not meant for it. A view over the page would catch it too,
 * but also the stroke that scrolls.
 */
export const ifMeant = (press?: () => void) => (event: GestureResponderEvent) => {
  if (!isStray || !isByFinger(event)) press?.();
};

/** Counts the main buttons that have come into sight or gone from it. */
const buttonChanges = new Observer(0);

function countButton(): void {
  buttonChanges.setValue(buttonChanges.latest + 1);
  rest();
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

/** Stands in every page and dialog, and lets the taps rest when it comes into sight and when it goes. */
export function TapRest() {
  // Before anything is painted, so that no tap slips through.
  useLayoutEffect(() => {
    rest();
    return rest;
  }, []);
  return null;
}

/** Stands last around a field or a web site: these take touches without asking the app. */
export const TapCover = () => useObserver(isResting) && <Cover />;

/** Whether all main buttons have stood still for so long that a tap was meant for what is there, or nobody taps. */
function useHasStood(): boolean {
  const change = useObserver(buttonChanges);
  const [settled, setSettled] = useState<number | null>(null);
  useEffect(() => {
    let reading: ReturnType<typeof setTimeout>;
    const drawn = requestAnimationFrame(() => {
      reading = setTimeout(() => setSettled(change), READING);
    });
    return () => {
      cancelAnimationFrame(drawn);
      clearTimeout(reading);
    };
  }, [change]);
  return settled === change || performance.now() - lastTouch > RECENT;
}

/** A main button that moves money or books something: it sleeps until its page can have been read. */
export function SleepingAtFirst({ children }: { children: (isAwake: boolean) => ReactElement }) {
  const isAwake = useHasStood();
  return (
    <View>
      {children(isAwake)}
      {/* Several taps in a row are one: the last of them was not meant for it either, and its time begins anew. */}
      {!isAwake && <Cover onTap={() => buttonChanges.setValue(buttonChanges.latest + 1)} />}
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
