import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LogUtils } from '../../core/log/LogUtils';
import { list, nested, record, text, whole } from '../../core/records';
import { boldText, getColor, hugeText, mediumText, textStyleColor, xlargeText } from '../../core/style';
import { configuration } from '../../core/Variables';
import { Cloth } from '../../kit/drawings/Cloth';
import { Rosette } from '../../kit/drawings/Rosette';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { useIsLarge } from '../../kit/useIsLarge';
import { useIsLow } from '../../kit/useIsLow';
import { useReducedMotion } from '../../kit/useReducedMotion';

class Introduction extends record({ imageUrl: text, title: text, subtitle: text, order: whole }) {}

/** An edition without a readable introduction has none. */
function readIntroductions(): Introduction[] {
  try {
    return list(nested(Introduction)).read(configuration().style.onboarding, 'style.onboarding') ?? [];
  } catch (error) {
    void LogUtils.log('config', error);
    return [];
  }
}

/** What the words and the bar below them take on a small phone. */
const WORDS_AND_BAR = 340;

interface PageProps {
  introduction: Introduction;
  width: number;
  index: number;
  isCurrent: boolean;
}

function IntroductionPage({ introduction: { title, subtitle, order }, width, index, isCurrent }: PageProps) {
  return (
    // The others wait beside the screen, and are read out when their turn comes.
    <View aria-hidden={!isCurrent} style={[styles.page, { width }, order === 1 && styles.wordsFirst]}>
      <Flower width={width} petals={index + 1} />
      <View style={styles.words}>
        <Text heading={index === 0 ? 1 : 2} style={[hugeText, boldText, styles.centred]}>
          {title}
        </Text>
        <Text style={[xlargeText, styles.centred, textStyleColor('OnboardingIntro', 'color8')]}>{subtitle}</Text>
      </View>
    </View>
  );
}

/** Each page has one marigold petal more. */
function Flower({ width, petals }: { width: number; petals: number }) {
  // Words come first where room is short.
  const [isLow, isLarge] = [useIsLow(), useIsLarge()];
  const { height: screen } = useWindowDimensions();
  const height = Math.round(isLow || isLarge ? screen * 0.3 : Math.min(screen * 0.55, screen - WORDS_AND_BAR));
  const [indigo, white] = [getColor('OnboardingIntro', 'color1'), getColor('OnboardingIntro', 'color5')];
  return (
    <View style={[styles.cloth, { height, backgroundColor: indigo }]}>
      <Cloth size={{ width, height }} />
      <Rosette
        size={Math.min(210, width * 0.6, height * 0.6)}
        color={white}
        petalColor={getColor('OnboardingIntro', 'color3')}
        marked={petals}
      />
    </View>
  );
}

function Dots({ count, current }: { count: number; current: number }) {
  return (
    <View role="img" aria-label={`Page ${current + 1} of ${count}`} style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          key={index}
          style={[
            styles.dot,
            { backgroundColor: getColor('OnboardingIntro', index === current ? 'color1' : 'color6') },
            index === current && styles.currentDot,
          ]}
        />
      ))}
    </View>
  );
}

/** What the app is for, told to whoever opens it for the first time. */
export function OnboardingIntro({ onDone }: { onDone: () => void }) {
  const [pages] = useState(readIntroductions);
  // The first one can be used while the others are being drawn.
  const drawn = useDeferredValue(pages.length, 1);
  const [current, setCurrent] = useState(0);
  const [width, setWidth] = useState(useWindowDimensions().width);
  const pager = useRef<ScrollViewInstance>(null);
  const animated = !useReducedMotion();

  const isEmpty = pages.length === 0;
  useEffect(() => {
    if (isEmpty) onDone();
  }, [isEmpty, onDone]);

  // A turned phone has pages of another width.
  const align = useEffectEvent((pageWidth: number) => {
    if (current > 0) pager.current?.scrollTo({ x: current * pageWidth, animated: false });
  });
  useEffect(() => align(width), [width]);

  const showNext = () => {
    if (current === pages.length - 1) onDone();
    else pager.current?.scrollTo({ x: (current + 1) * width, animated });
  };

  const indigo = getColor('OnboardingIntro', 'color1');
  const white = getColor('OnboardingIntro', 'color5');
  const introductions = (
    <View style={styles.pager}>
      <Touchable label="Skip" onPress={onDone} style={[styles.skip, { top: useSafeAreaInsets().top }]}>
        <Text style={[mediumText, boldText, { color: pages[current]?.order === 1 ? indigo : white }]}>Skip</Text>
      </Touchable>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        // The arrow keys turn the pages too.
        tabIndex={0}
        aria-live="polite"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          setCurrent(Math.round(contentOffset.x / layoutMeasurement.width))
        }
      >
        {pages.slice(0, drawn).map((page, index) => (
          <IntroductionPage
            key={page.title}
            introduction={page}
            width={width}
            index={index}
            isCurrent={index === current}
          />
        ))}
      </ScrollView>
    </View>
  );
  const bar = (
    <View style={styles.bar}>
      <Dots count={pages.length} current={current} />
      <Touchable label="Next" onPress={showNext} style={[styles.next, { backgroundColor: indigo }]}>
        <ChevronRight color={white} size={28} />
      </Touchable>
    </View>
  );
  return <Page flush band={introductions} pinned={bar} />;
}

const styles = StyleSheet.create({
  // Takes the free height.
  pager: { flexGrow: 9 },
  skip: { position: 'absolute', right: 0, zIndex: 1, justifyContent: 'center', paddingHorizontal: 20 },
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
