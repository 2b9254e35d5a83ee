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
import { takesTap } from '../kit/TapRest';
import { useActionsAhead } from '../kit/useFetchAhead';
import { useNudge } from './useNudge';

export interface SliderController {
  /** Brings a picture to the middle, which `onPageChanged` does not report. */
  animateToPage(index: number): void;
}

interface Props {
  items: readonly ItemModel[];
  onTap: (item: ItemModel) => void;
  /** The picture that is in the middle at first. */
  startsAt?: number;
  /** Told when the member brings another picture to the middle. */
  onPageChanged?: (index: number) => void;
  /** For an owner who moves the strip along with something else. */
  controller?: Ref<SliderController>;
  /** A button below that carries the description of the picture in the middle. */
  showButton?: boolean;
}

/** The share of the width that one picture takes; on a wide screen they stand no further apart. */
const SHARE = 0.27;
const WIDEST = 130;
/** The share of a picture's place by which the strip moves to show that it scrolls. */
const NUDGE = 0.3;
/** How far a finger may slide and still tap. */
const TAP_SLOP = 10;

const isFromKeyboard = (event: FocusEvent): boolean =>
  (event.target as unknown as Partial<HTMLElement>).matches?.(':focus-visible') ?? false;

/** Where the strip stands, and whoever moves it: the member, the owner, or a turn of the phone. */
function useStrip({ items, startsAt = 0, onPageChanged, controller }: Props) {
  const [measured, setMeasured] = useState(0);
  const width = measured || Constants.maxWidth;
  const step = Math.min(width * SHARE, WIDEST);
  const [centred, setCentred] = useState(startsAt);
  const ref = useRef<ScrollViewInstance>(null);
  /** Where the owner is moving the strip. */
  const ledTo = useRef(-1);
  const { translateX, isMoving, forgo } = useNudge(step * NUDGE, items.length > 1);

  // The list has become shorter than the place where the strip stood.
  const isGone = centred >= items.length;
  useEffect(() => {
    if (!isGone) return;
    setCentred(0);
    ref.current?.scrollTo({ x: 0, animated: false });
  }, [isGone]);

  // At the start, and on a phone that is turned. Before its width is known the strip cannot move as far as it should.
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
    forgo();
    setCentred(index);
    if (ledTo.current < 0) onPageChanged?.(index);
    else if (ledTo.current === index) ledTo.current = -1;
  };
  const onTouchStart = () => {
    forgo();
    ledTo.current = -1;
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Beneath another page the strip has no width; it keeps the one it had.
    if (layout.width === 0) return;
    setMeasured(layout.width);
    // Out of sight it may have lost its place.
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

/** A strip of round pictures, one of them in the middle. It stands on a band of the page's dark colour. */
export function SliderWidget(props: Props) {
  const { items, onTap, showButton = false } = props;
  const { centred, centre, measure, place, edge, strip } = useStrip(props);
  useActionsAhead(items.map(({ action }) => action));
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
            // biome-ignore lint/suspicious/noArrayIndexKey: items bear no names, and two may have the same title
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

interface PictureProps extends Pick<ReturnType<typeof useNudge>, 'isMoving' | 'translateX'> {
  item: ItemModel;
  width: number;
  isCentred: boolean;
  /** By the keyboard. */
  onReached: () => void;
  onTap: () => void;
}

function Picture({ item, width, isCentred, isMoving, translateX, onReached, onTap }: PictureProps) {
  const touchedAt = useRef(0);
  return (
    <View
      onFocus={(event) => isFromKeyboard(event) && onReached()}
      // A picture that moves from under the finger leaves the tap to its place.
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
          { pointerEvents: isMoving ? 'none' : 'auto', transform: [{ translateX }] },
        ]}
      >
        <CircularWidget item={item} onPress={onTap} />
      </Animated.View>
    </View>
  );
}

// Browsers know `snapToInterval` by these names.
const snapping = { strip: { scrollSnapType: 'x mandatory' }, page: { scrollSnapAlign: 'center' } };

const styles = StyleSheet.create({
  slider: { width: '100%', alignItems: 'center', gap: 10 },
  strip: { width: '100%', flexGrow: 0, ...(snapping.strip as ViewStyle) },
  page: { alignItems: 'center', ...(snapping.page as ViewStyle) },
  button: { maxWidth: '100%', paddingHorizontal: 20 },
  ring: { borderWidth: 4, borderRadius: 100, borderColor: 'transparent' },
});
