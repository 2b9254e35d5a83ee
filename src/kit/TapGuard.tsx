import { type ReactElement, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Nav, PageId } from '../core/Nav';
import { Observer, useObserver } from '../core/Observer';
import { blockTaps } from '../core/platform/blockTaps';
import { isTyping } from './untilUserIdle';

/** The longest time between the two taps of a double tap. */
const DOUBLE_TAP = 300;
/** How long a button that moves money or books something ignores taps. Nobody reads its page faster. */
const READING = 1000;
/** If the last touch is older than this, no second tap is to be expected. */
const RECENT = 1000;

const NEVER = Number.NEGATIVE_INFINITY;
let lastTouch = NEVER;
/** The same, but not changed by `ignoreDoubleTap`. */
let lastRealTouch = NEVER;

/** True for a moment after something has moved under a finger, as a double tap would hit the wrong thing. */
const areTapsBlocked = new Observer(false);
let frame = 0;
let timer: ReturnType<typeof setTimeout> | undefined;

function setBlocked(isNow: boolean): void {
  areTapsBlocked.setValue(isNow);
  blockTaps(isNow);
}

function blockBriefly(): void {
  if (performance.now() - lastTouch > RECENT) return;
  setBlocked(true);
  cancelAnimationFrame(frame);
  clearTimeout(timer);
  // Starts at the next frame, because a slow phone draws the change late.
  frame = requestAnimationFrame(() => {
    timer = setTimeout(() => setBlocked(false), DOUBLE_TAP);
  });
}

/** Whether the last touch began while taps were ignored. */
let isStray = false;

/** Called for every touch: by the app's root view, and by each overlay, which a browser renders outside of it. */
export function noteTouch(): false {
  isStray = areTapsBlocked.latest;
  lastTouch = performance.now();
  lastRealTouch = lastTouch;
  return false;
}

/** Whether the member has just touched the app. On a phone this includes web views. */
export const hasJustTouched = (): boolean => performance.now() - lastRealTouch < RECENT;

/** For views that handle touches themselves: false if the last touch should be ignored. */
export const takesTap = (): boolean => !isStray;

/** Keyboards and screen readers press without a finger. In a browser only a real click has a count, in `detail`. */
const isByFinger = ({ nativeEvent }: GestureResponderEvent): boolean =>
  'touches' in nativeEvent || ((nativeEvent as { detail?: number }).detail ?? 0) > 0;

/**
 * For everything that can be pressed: ignores a tap that was meant for something else. A view over the page would do
 * that too, but it would also block scrolling.
 */
export const ignoreStrayTaps = (press?: () => void) => (event: GestureResponderEvent) => {
  if (!isStray || !isByFinger(event)) press?.();
};

/** Counts how often a main button has appeared or disappeared. */
const buttonChanges = new Observer(0);

function countButton(): void {
  buttonChanges.setValue(buttonChanges.latest + 1);
  blockBriefly();
}

/** Call this when the page changes by itself: a tap that is already on its way was meant for the old content. */
export function ignoreDoubleTap(): void {
  if (lastTouch !== NEVER) lastTouch = performance.now();
  countButton();
}

/** For a page's main button: a tap on what was there before must not hit it, however late the button appears. */
export function useTapGuard(label: string): void {
  const page = useContext(PageId);
  // A layout effect runs before the first paint, so no tap can slip through.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new label makes it another button
  useLayoutEffect(() => {
    if (!Nav.isCovered(page)) ignoreDoubleTap();
    return () => {
      if (!Nav.isCovered(page)) countButton();
    };
  }, [label, page]);
}

/**
 * For a list, with a key for each row: a tap on its way must not hit a row that has just taken the place of another. Rows
 * that come below the others take nobody's place.
 */
export function useRowGuard(keys: readonly string[]): void {
  const shown = useRef(keys);
  const page = useContext(PageId);
  useLayoutEffect(() => {
    if (!Nav.isCovered(page) && !isTyping() && shown.current.some((key, place) => key !== keys[place]))
      ignoreDoubleTap();
    shown.current = keys;
  });
}

/** Part of every page and dialog: taps are ignored for a moment when it appears and when it disappears. */
export function TapGuard() {
  // A layout effect runs before the first paint, so no tap can slip through.
  useLayoutEffect(() => {
    blockBriefly();
    return blockBriefly;
  }, []);
  return null;
}

/** Put this last around a text field or a web view. They take touches without asking the app. */
export const TapBlocker = () => useObserver(areTapsBlocked) && <Cover />;

/** Whether taps on a main button are intended: none has changed for a while, or the last touch was long ago. */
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

/** Disables a button that moves money or books something until the member can have read the page. */
export function DisabledAtFirst({ children }: { children: (isAwake: boolean) => ReactElement }) {
  const isAwake = useHasStood();
  return (
    <View>
      {children(isAwake)}
      {/* A tap on the disabled button restarts the delay, so that several quick taps don't get through. */}
      {!isAwake && <Cover onTap={() => buttonChanges.setValue(buttonChanges.latest + 1)} />}
    </View>
  );
}

function Cover({ onTap }: { onTap?: () => void }) {
  const take = () => {
    onTap?.();
    return false;
  };
  // Without `collapsable={false}` a phone removes an empty view.
  return <View collapsable={false} style={[StyleSheet.absoluteFill, styles.cover]} onStartShouldSetResponder={take} />;
}

// Takes taps also while a browser holds them back from all else.
const styles = StyleSheet.create({ cover: { pointerEvents: 'auto' } });
