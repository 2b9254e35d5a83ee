import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LogUtils } from '../../core/log/LogUtils';
import { list, nested, record, text, whole } from '../../core/records';
import { boldText, getColor, largeText, mediumText, textStyleColor } from '../../core/style';
import { configuration } from '../../core/Variables';
import { Emblem } from '../../kit/drawings/Emblem';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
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

/** Editions keep their pictures under "<scheme>_<name>"; the app's own bear the name alone. */
const pictureName = (imageUrl: string | null): string =>
  (imageUrl ?? '').split(`${configuration().scheme?.toLowerCase()}_`).at(-1) ?? '';

interface PageProps {
  introduction: Introduction;
  width: number;
  isFirst: boolean;
}

function IntroductionPage({ introduction: { imageUrl, title, subtitle, order }, width, isFirst }: PageProps) {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.page, { width }, order === 1 && styles.wordsFirst]}>
      <Emblem asset={pictureName(imageUrl)} size={Math.min(width * 0.7, height / 3)} />
      <View style={styles.words}>
        <Text heading={isFirst ? 1 : 2} style={[largeText, boldText, styles.centred]}>
          {title}
        </Text>
        <Text style={[mediumText, styles.centred, textStyleColor('OnboardingIntro', 'color8')]}>{subtitle}</Text>
      </View>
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
  const [width, setWidth] = useState(0);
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

  return (
    <Page flush>
      <Touchable label="Skip" onPress={onDone} style={styles.skip}>
        <Text style={[mediumText, boldText, textStyleColor('OnboardingIntro', 'color1')]}>Skip</Text>
      </Touchable>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        // The arrow keys turn the pages too.
        tabIndex={0}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          setCurrent(Math.round(contentOffset.x / layoutMeasurement.width))
        }
      >
        {pages.slice(0, drawn).map((page, index) => (
          <IntroductionPage key={page.imageUrl} introduction={page} width={width} isFirst={index === 0} />
        ))}
      </ScrollView>
      <View style={styles.bar}>
        <Dots count={pages.length} current={current} />
        <Touchable
          label="Next"
          onPress={showNext}
          style={[styles.next, { backgroundColor: getColor('OnboardingIntro', 'color1') }]}
        >
          <ChevronRight color={getColor('OnboardingIntro', 'color5')} size={28} />
        </Touchable>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  skip: { alignSelf: 'flex-end', justifyContent: 'center', paddingHorizontal: 20 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  wordsFirst: { flexDirection: 'column-reverse' },
  words: { width: '100%', maxWidth: 640, paddingHorizontal: 40, paddingVertical: 30, gap: 10 },
  centred: { textAlign: 'center' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 70,
    paddingHorizontal: 20,
  },
  dots: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  currentDot: { width: 24 },
  next: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
});
