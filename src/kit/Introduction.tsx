import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {
  type ReactElement,
  type ReactNode,
  type RefAttributes,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import {
  Image,
  type ImageSourcePropType,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { boldText, getColor, hugeText, mediumText, textStyleColor, xlargeText } from '../core/style';
import { WideButtonPrimarySolid } from './buttons/WideButtonPrimarySolid';
import { FlowerPattern } from './drawings/FlowerPattern';
import { Rosette } from './drawings/Rosette';
import { Page } from './Page';
import { Text } from './Text';
import { Touchable } from './Touchable';
import { useAnnouncement } from './useAnnouncement';
import { useIsLargeText } from './useIsLargeText';
import { useIsShortScreen } from './useIsShortScreen';
import { useReducedMotion } from './useReducedMotion';

const KEY = 'OnboardingIntro';

export interface IntroductionPage {
  title: ReactNode;
  text: ReactNode;
  /** Replaces the flower. If the picture can't be loaded, the flower is shown. */
  picture?: ImageSourcePropType;
  /** Shows the words above the picture. */
  isWordsFirst?: boolean;
}

interface Props {
  pages: readonly IntroductionPage[];
  onDone: () => void;
  appBar?: ReactElement;
  /** The label of a button on the last page that replaces "Next" and "Skip". */
  lastLabel?: string;
}

/** Pages side by side. A swipe and the arrow keys turn them too. */
function usePager() {
  const [current, setCurrent] = useState(0);
  const [width, setWidth] = useState(useWindowDimensions().width);
  const ref = useRef<ScrollViewInstance>(null);
  const animated = !useReducedMotion();

  // The width of the pages changes when the phone is turned.
  const align = useEffectEvent((pageWidth: number) => {
    if (current > 0) ref.current?.scrollTo({ x: current * pageWidth, animated: false });
  });
  useEffect(() => align(width), [width]);

  const pager: ScrollViewProps & RefAttributes<ScrollViewInstance> = {
    ref,
    horizontal: true,
    pagingEnabled: true,
    showsHorizontalScrollIndicator: false,
    tabIndex: 0,
    onLayout: ({ nativeEvent }) => setWidth(nativeEvent.layout.width),
    scrollEventThrottle: 32,
    onScroll: ({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
      setCurrent(Math.round(contentOffset.x / layoutMeasurement.width)),
  };
  return { current, width, pager, showNext: () => ref.current?.scrollTo({ x: (current + 1) * width, animated }) };
}

const placeOf = (current: number, count: number): string => `Page ${current + 1} of ${count}`;

/** Introduces a feature on a few pages. */
export function Introduction({ pages, onDone, appBar, lastLabel }: Props) {
  const { current, width, pager, showNext } = usePager();
  // For phones. A browser reads the page itself.
  useAnnouncement(placeOf(current, pages.length));
  const isLast = current === pages.length - 1;
  const hasEnded = isLast && lastLabel !== undefined;
  const introductions = (
    <View style={styles.pager}>
      {!hasEnded && <Skip page={pages[current]} isUnderBar={appBar !== undefined} onPress={onDone} />}
      <ScrollView {...pager} aria-live="polite">
        {pages.map((page, index) => (
          <OnePage
            // biome-ignore lint/suspicious/noArrayIndexKey: pages are identified by their index
            key={index}
            page={page}
            width={width}
            index={index}
            isCurrent={index === current}
            isUnderBar={appBar !== undefined}
          />
        ))}
      </ScrollView>
    </View>
  );
  const bar = hasEnded ? (
    <WideButtonPrimarySolid label={lastLabel} onPress={onDone} />
  ) : (
    <View style={styles.bar}>
      <Dots count={pages.length} current={current} />
      <Touchable
        label="Next"
        onPress={isLast ? onDone : showNext}
        style={[styles.next, { backgroundColor: getColor(KEY, 'color1') }]}
      >
        <ChevronRight color={getColor(KEY, 'color5')} size={28} />
      </Touchable>
    </View>
  );
  return <Page flush appBar={appBar} band={introductions} pinned={bar} />;
}

interface SkipProps {
  /** The visible page, which lies beneath the button. */
  page: IntroductionPage | undefined;
  isUnderBar: boolean;
  onPress: () => void;
}

function Skip({ page, isUnderBar, onPress }: SkipProps) {
  const { top } = useSafeAreaInsets();
  const [indigo, white] = [getColor(KEY, 'color1'), getColor(KEY, 'color5')];
  const isOnWords = page?.isWordsFirst;
  return (
    <Touchable
      label="Skip"
      onPress={onPress}
      // A picture may be as light as the text.
      style={[
        styles.skip,
        { top: isUnderBar ? 0 : top },
        page?.picture && !isOnWords ? { backgroundColor: indigo } : null,
      ]}
    >
      <Text style={[mediumText, boldText, { color: isOnWords ? indigo : white }]}>Skip</Text>
    </Touchable>
  );
}

interface PageProps {
  page: IntroductionPage;
  width: number;
  index: number;
  isCurrent: boolean;
  isUnderBar: boolean;
}

function OnePage({ page: { title, text, picture, isWordsFirst }, width, index, isCurrent, isUnderBar }: PageProps) {
  // The first page can be used before the others are drawn.
  const isDrawn = useDeferredValue(true, index === 0);
  return (
    // The other pages are off the screen, so screen readers must skip them.
    <View aria-hidden={!isCurrent} style={[styles.page, { width }, isWordsFirst && styles.wordsFirst]}>
      {isDrawn && (
        <>
          <Head width={width} petals={index + 1} picture={picture} />
          <View style={styles.words}>
            <Text heading={index === 0 && !isUnderBar ? 1 : 2} style={[hugeText, boldText, styles.centred]}>
              {title}
            </Text>
            <Text style={[xlargeText, styles.centred, textStyleColor(KEY, 'color8')]}>{text}</Text>
          </View>
        </>
      )}
    </View>
  );
}

/** The height of the words and the bar below them on a small phone. */
const WORDS_AND_BAR = 340;

interface HeadProps extends Pick<IntroductionPage, 'picture'> {
  width: number;
  petals: number;
}

/** The picture, or a flower with one more coloured petal on each page. */
function Head({ width, petals, picture }: HeadProps) {
  const [isMissing, setMissing] = useState(false);
  // On a low screen, or with large letters, the words get more room.
  const [isLow, isLarge] = [useIsShortScreen(), useIsLargeText()];
  const { height: screen } = useWindowDimensions();
  const height = Math.round(isLow || isLarge ? screen * 0.3 : Math.min(screen * 0.55, screen - WORDS_AND_BAR));
  const [indigo, white] = [getColor(KEY, 'color1'), getColor(KEY, 'color5')];
  // The page can be used before the print is drawn.
  const hasPrint = useDeferredValue(true, false);
  if (picture && !isMissing) {
    return <Image aria-hidden source={picture} onError={() => setMissing(true)} style={{ width, height }} />;
  }
  return (
    <View style={[styles.cloth, { height, backgroundColor: indigo }]}>
      {hasPrint && <FlowerPattern size={{ width, height }} />}
      <Rosette
        size={Math.min(210, width * 0.6, height * 0.6)}
        color={white}
        petalColor={getColor(KEY, 'color3')}
        marked={petals}
      />
    </View>
  );
}

function Dots({ count, current }: { count: number; current: number }) {
  return (
    <View accessible role="img" aria-label={placeOf(current, count)} style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: dots are identified by their index
          key={index}
          style={[
            styles.dot,
            { backgroundColor: getColor(KEY, index === current ? 'color1' : 'color6') },
            index === current && styles.currentDot,
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Takes the free height.
  pager: { flexGrow: 9 },
  skip: {
    position: 'absolute',
    right: 0,
    zIndex: 1,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 14,
  },
  page: { flexGrow: 1, alignItems: 'center' },
  wordsFirst: { flexDirection: 'column-reverse', justifyContent: 'flex-end' },
  cloth: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  words: { flexGrow: 1, maxWidth: 640, justifyContent: 'center', gap: 10, padding: 30 },
  centred: { textAlign: 'center' },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dots: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  currentDot: { width: 24 },
  next: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
});
