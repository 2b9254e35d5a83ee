import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type FocusEvent,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Constants } from '../core/Constants';
import type { ItemModel } from '../core/models/ItemModel';
import { getColor } from '../core/style';
import { WhiteButtonGreyText } from '../kit/buttons/WhiteButtonGreyText';
import { CircularWidget } from '../kit/cards/CircularWidget';
import { takesTap } from '../kit/TapGuard';
import { usePrefetchActions } from '../kit/usePrefetch';
import { useScrollHint } from './useScrollHint';

export interface SliderController {
  /** Scrolls to a picture. `onPageChanged` is not called for it. */
  animateToPage(index: number): void;
}

interface Props {
  items: readonly ItemModel[];
  onTap: (item: ItemModel) => void;
  /** The picture that is in the middle at first. */
  startsAt?: number;
  /** Called when the member brings another picture to the middle. */
  onPageChanged?: (index: number) => void;
  /** Lets the owner scroll the strip. */
  controller?: Ref<SliderController>;
  /** Adds a button below with the description of the picture in the middle. */
  showButton?: boolean;
}

/** The share of the width that one picture takes, up to `WIDEST`. */
const SHARE = 0.27;
const WIDEST = 130;
/** How far the strip moves to show that it scrolls, as a share of a picture's width. */
const NUDGE = 0.3;
/** How far a finger may move and still tap. */
const TAP_SLOP = 10;

const isFromKeyboard = (event: FocusEvent): boolean =>
  (event.target as unknown as Partial<HTMLElement>).matches?.(':focus-visible') ?? false;

/** The strip's scroll position. The member, the owner or turning the phone can change it. */
function useStrip({ items, startsAt = 0, onPageChanged, controller }: Props) {
  const [measured, setMeasured] = useState(0);
  const width = measured || Constants.maxWidth;
  const step = Math.min(width * SHARE, WIDEST);
  const [centred, setCentred] = useState(startsAt);
  const ref = useRef<ScrollViewInstance>(null);
  /** The picture to which the controller is scrolling; -1 if none. */
  const ledTo = useRef(-1);
  const { translateX, isMoving, cancelHint } = useScrollHint(step * NUDGE, items.length > 1);

  // The list has become shorter than the scroll position.
  const isGone = centred >= items.length;
  useEffect(() => {
    if (!isGone) return;
    setCentred(0);
    ref.current?.scrollTo({ x: 0, animated: false });
  }, [isGone]);

  // At the start, and when the phone is turned. A strip without a known width can't scroll far enough.
  const keepPlace = useEffectEvent(() => ref.current?.scrollTo({ x: centred * step, animated: false }));
  useLayoutEffect(() => {
    if (measured) keepPlace();
  }, [measured]);

  const centre = (index: number) => ref.current?.scrollTo({ x: index * step });
  useImperativeHandle(controller, () => ({
    animateToPage: (index) => {
      if (index === centred || !items[index]) return;
      ledTo.current = index;
      centre(index);
    },
  }));

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.min(Math.max(Math.round(nativeEvent.contentOffset.x / step), 0), items.length - 1);
    if (index === centred) return;
    cancelHint();
    setCentred(index);
    if (ledTo.current < 0) onPageChanged?.(index);
    else if (ledTo.current === index) ledTo.current = -1;
  };
  const onTouchStart = () => {
    cancelHint();
    ledTo.current = -1;
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Beneath another page the strip reports a width of 0. Keep the old one.
    if (layout.width === 0) return;
    setMeasured(layout.width);
    // It may have lost its scroll position while hidden.
    if (layout.width === measured) ref.current?.scrollTo({ x: centred * step, animated: false });
  };
  const place = { width: step, isMoving, translateX };
  return {
    centred: isGone ? 0 : centred,
    centre,
    measure,
    place,
    edge: (width - step) / 2,
    strip: { ref, onScroll, onTouchStart },
  };
}

/** A strip of round pictures with one in the middle. It needs a dark background. */
export function SliderWidget(props: Props) {
  const { items, onTap, showButton = false } = props;
  const { centred, centre, measure, place, edge, strip } = useStrip(props);
  usePrefetchActions(items.map(({ action }) => action));
  const item = items[centred];
  if (!item) return null;
  return (
    <View style={styles.slider} onLayout={measure}>
      <ScrollView
        {...strip}
        testID="strip"
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={place.width}
        decelerationRate="fast"
        scrollEventThrottle={16}
        style={styles.strip}
        contentContainerStyle={{ paddingHorizontal: edge }}
      >
        {items.map((each, index) => (
          <Picture
            // biome-ignore lint/suspicious/noArrayIndexKey: items have no ids, and two may have the same title
            key={index}
            item={each}
            isCentred={each === item}
            onReached={() => centre(index)}
            onTap={() => onTap(each)}
            {...place}
          />
        ))}
      </ScrollView>
      {showButton && (
        <View style={styles.button}>
          <WhiteButtonGreyText label={item.description ?? ''} onPress={() => onTap(item)} />
        </View>
      )}
    </View>
  );
}

interface PictureProps extends Pick<ReturnType<typeof useScrollHint>, 'isMoving' | 'translateX'> {
  item: ItemModel;
  width: number;
  isCentred: boolean;
  /** Called when the keyboard focuses the picture. */
  onReached: () => void;
  onTap: () => void;
}

function Picture({ item, width, isCentred, isMoving, translateX, onReached, onTap }: PictureProps) {
  const touchedAt = useRef(0);
  return (
    <View
      onFocus={(event) => isFromKeyboard(event) && onReached()}
      // A moving picture may slip away from under the finger, so its place takes the tap.
      onStartShouldSetResponder={() => isMoving && takesTap()}
      onResponderGrant={({ nativeEvent }) => {
        touchedAt.current = nativeEvent.pageX;
      }}
      onResponderRelease={({ nativeEvent }) => Math.abs(nativeEvent.pageX - touchedAt.current) < TAP_SLOP && onTap()}
      style={[styles.page, { width }]}
    >
      <Animated.View
        style={[
          styles.ring,
          isCentred && { borderColor: getColor('SliderWidget', 'color3') },
          isMoving && { pointerEvents: 'none' },
          { transform: [{ translateX }] },
        ]}
      >
        <CircularWidget item={item} onPress={onTap} />
      </Animated.View>
    </View>
  );
}

// The CSS equivalent of `snapToInterval`.
const snapping = { strip: { scrollSnapType: 'x mandatory' }, page: { scrollSnapAlign: 'center' } };

const styles = StyleSheet.create({
  slider: { width: '100%', alignItems: 'center', gap: 10 },
  strip: { width: '100%', flexGrow: 0, ...(snapping.strip as ViewStyle) },
  page: { alignItems: 'center', ...(snapping.page as ViewStyle) },
  button: { maxWidth: '100%', paddingHorizontal: 20 },
  ring: { borderWidth: 4, borderRadius: 100, borderColor: 'transparent' },
});
