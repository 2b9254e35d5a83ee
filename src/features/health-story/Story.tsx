import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  boldText,
  getColor,
  greyBottomBorder,
  largeText,
  mediumText,
  textStyleColor,
  xlargeText,
} from '../../core/style';
import { RowChevron } from '../../kit/lists/RowChevron';
import { RowFrame } from '../../kit/lists/RowFrame';
import { type StatusKind, StatusTag, statusColours } from '../../kit/StatusTag';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { listColumn } from '../../kit/theme/layout';
import { useIsLargeText } from '../../kit/useIsLargeText';
import type { HealthStoryBloc } from './HealthStoryBloc';
import type { StoryItem, StorySubItem } from './StoryItem';

const KEY = 'HealthStoryPage';
const MAX_LINES = 3;

interface Props {
  story: StoryItem;
  bloc: HealthStoryBloc;
}

export function Story({ story, bloc }: Props) {
  const { title, text, subtitle1, subtitle2, amount, status, items = [], images = [], callback } = story;
  const open = callback && (() => void callback(bloc));
  const isLarge = useIsLargeText();
  const pictures = images.filter((image) => image?.includes('http'));
  const head = (
    <View style={styles.head}>
      <View style={styles.words}>
        <Text style={[xlargeText, boldText]}>{title}</Text>
        {text && <Text>{text}</Text>}
        <SecondLine parts={[subtitle1, subtitle2]} />
        {status && (
          <View style={styles.outcome}>
            {amount && <Text style={[largeText, boldText]}>{amount}</Text>}
            <StatusTag isPlain {...status} />
          </View>
        )}
      </View>
      {open && !isLarge && <RowChevron />}
    </View>
  );
  const hasLines = items.length > 0;
  const band = [styles.band, { backgroundColor: getColor(KEY, 'accent2') }];
  return (
    <View style={[listColumn, hasLines && greyBottomBorder()]}>
      {pictures.length > 0 && <Pictures addresses={pictures} onPress={open} />}
      {!hasLines && <RowFrame onPress={open}>{head}</RowFrame>}
      {hasLines &&
        (open ? (
          <Touchable isRow label={null} onPress={open} style={band}>
            {head}
          </Touchable>
        ) : (
          <View style={band}>{head}</View>
        ))}
      {items.slice(0, MAX_LINES).map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines of a story may be equal
        <Line key={index} of={title} item={item} bloc={bloc} />
      ))}
      {items.length > MAX_LINES && (
        <Text style={[mediumText, textStyleColor(KEY, 'color8'), styles.more]}>
          and {items.length - MAX_LINES} more
        </Text>
      )}
    </View>
  );
}

/** What stands between two facts: a dot that never begins a line, or a new line for large letters. */
const useGap = () => (useIsLargeText() ? '\n' : '\u00A0\u00A0•  ');

const SecondLine = ({ parts }: { parts: (string | null | undefined)[] }) => {
  const gap = useGap();
  const known = parts.filter(Boolean);
  return known.length > 0 && <Text style={[mediumText, textStyleColor(KEY, 'color8')]}>{known.join(gap)}</Text>;
};

/** What was charged, and what became of it. The amount paid may be another one. */
const Outcome = ({
  amount,
  word,
  standing,
}: {
  amount?: string | null;
  word?: string | null;
  standing: StatusKind;
}) => {
  const gap = useGap();
  return (
    <Text style={textStyleColor(KEY, 'color8')}>
      {amount && (
        <>
          <Text style={[xlargeText, boldText]}>{amount}</Text> charged
        </>
      )}
      {amount && word && gap}
      <Text style={[boldText, { color: statusColours(standing).text }]}>{word}</Text>
    </Text>
  );
};

interface LineProps extends Pick<Props, 'bloc'> {
  item: StorySubItem;
  /** The title of the story. */
  of: StoryItem['title'];
}

function Line({ item, of, bloc }: LineProps) {
  const { title, subtitle1, subtitle2, items: pills, standing, callback, color = 'color2' } = item;
  return (
    <View style={styles.line}>
      <View style={[styles.mark, { backgroundColor: faded(getColor(KEY, color), 0.3) }]} />
      <View style={styles.words}>
        <Text style={xlargeText}>{title}</Text>
        {pills ? (
          <View style={styles.pills}>
            {pills.map((pill, index) => (
              <Touchable
                // biome-ignore lint/suspicious/noArrayIndexKey: two documents may have the same name
                key={index}
                label={[pill, of].filter(Boolean).join(', ')}
                onPress={callback && (() => void callback(bloc, index))}
                style={[styles.pill, { borderColor: getColor(KEY, 'color1') }]}
              >
                <Text style={[mediumText, boldText, textStyleColor(KEY, 'color1')]}>{pill}</Text>
              </Touchable>
            ))}
          </View>
        ) : standing ? (
          <Outcome amount={subtitle1} word={subtitle2} standing={standing} />
        ) : (
          <SecondLine parts={[subtitle1, subtitle2]} />
        )}
      </View>
    </View>
  );
}

function Pictures({ addresses, onPress }: { addresses: (string | null)[]; onPress?: () => void }) {
  const width = Math.min(useWindowDimensions().width, 640);
  return (
    <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
      {addresses.map((uri) => (
        <Touchable key={uri} label={null} aria-hidden tabIndex={-1} onPress={onPress}>
          <Image source={{ uri: uri ?? '' }} style={{ width, height: width * 0.75 }} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { justifyContent: 'center', minHeight: 72, paddingHorizontal: 20, paddingVertical: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  words: { flex: 1, gap: 2 },
  outcome: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
  line: { flexDirection: 'row', gap: 13, paddingHorizontal: 20, paddingVertical: 10 },
  mark: { width: 20, height: 20, borderRadius: 10, marginTop: 2 },
  // In line with the words of the lines above.
  more: { paddingLeft: 53, paddingRight: 20, paddingBottom: 10 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingVertical: 5 },
  pill: { justifyContent: 'center', paddingHorizontal: 18, borderWidth: 1, borderRadius: 24 },
});
