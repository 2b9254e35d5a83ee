import { memo, type ReactElement, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import { Nav } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Guarded } from '../../kit/Guarded';
import { Page, useOverflow } from '../../kit/Page';
import { restTaps } from '../../kit/TapRest';
import { listColumn } from '../../kit/theme/layout';
import { useToTop } from '../../kit/useToTop';
import type { DynamicWidgetsItem } from './FeedReply';
import { type Control, readScreen, rowsOf } from './screen/readScreen';
import { ScreenNode } from './screen/ScreenNode';
import { SurroundingsContext } from './screen/Surroundings';

/** What a page adds to a screen that it holds. All of it scrolls along. */
export interface Place {
  /** Stands above the screen. */
  head?: ReactElement;
  /** Stands above the screen's first heading: what comes before that answers a question, and is read first. */
  middle?: ReactElement;
  /** Stands below the screen. */
  foot?: ReactElement;
  /** Of all that scrolls. */
  style?: ViewStyle;
}

interface Props extends Place {
  /** The description of a screen, as the back end sent it. */
  screenJson: unknown;
  /** What is known of the screen's taps. */
  items: readonly DynamicWidgetsItem[];
  feedName: string;
  /** Under the app bar of a page, whose place it fills. */
  hasBar?: boolean;
}

/** Most events say all by themselves; an item adds a title, or a page to show first. */
function onClicked(event: string, words: string | null, { items, feedName }: Props): Promise<void> {
  const item = items.find(({ action }) => action === event);
  const transitionUrl = item?.transitionUrl ?? item?.transitionFeed;
  return Nav.navOnTap(event, { feedName, title: item?.title, words, transitionUrl });
}

/** Draws a screen that the back end describes, and carries out its taps. */
export function JsonWidget(props: Props) {
  const { screenJson, hasBar, head, middle, foot, style } = props;
  // A feed often comes anew with the same content. Its rows are then not drawn again.
  const content = useMemo(() => JSON.stringify(screenJson ?? null), [screenJson]);
  const screen = useMemo(() => readScreen(JSON.parse(content)), [content]);
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });
  const [surroundings] = useState(() => ({
    onDark: false,
    onTap: (event: string, words: string | null) => void onClicked(event, words, latest.current),
  }));
  const drawn = (
    <SurroundingsContext value={surroundings}>
      <Rows screen={screen} parts={{ head, middle, foot }} style={style} />
    </SurroundingsContext>
  );
  if (hasBar) return drawn;
  return (
    <Page flush scrolls={false} appBar={<AppBarWidget title={screen?.title ?? undefined} />}>
      {drawn}
    </Page>
  );
}

/** One that cannot be drawn takes no other along. It is drawn again only when its control changes, not with its page. */
const Row = memo(({ control }: { control: Control }) => (
  <View style={styles.row}>
    <Guarded name="feed_screen">
      <ScreenNode control={control} />
    </Guarded>
  </View>
));

type Part = 'head' | 'middle' | 'foot';

/** The rows of a screen, with the places of what its page adds. */
function listOf(screen: Control | null): (Control | Part)[] {
  const rows = screen ? rowsOf(screen) : [];
  const heading = rows.findIndex(({ kind }) => kind === 'heading');
  const first = heading < 0 ? rows.length : heading;
  return ['head', ...rows.slice(0, first), 'middle', ...rows.slice(first), 'foot'];
}

interface RowsProps extends Pick<Place, 'style'> {
  screen: Control | null;
  parts: Pick<Place, Part>;
}

/** Without a head the first row has nothing above it: a heading would keep away from that, an entry join it. */
const lead = new Map<string | undefined, number>([
  ['heading', 0],
  ['entry', 20],
]);

/** What is far out of sight is not drawn. */
function Rows({ screen, parts, style }: RowsProps) {
  // The head is the first row: below a taller header a browser's list would lose count.
  const rows = useMemo(() => listOf(screen), [screen]);
  const first = parts.head ? undefined : rows.find((row) => typeof row !== 'string');
  const places = rows.map((row) => (typeof row === 'string' ? row : (row.tap ?? row.kind))).join('\n');
  // Where a later screen has other rows, a tap that is on its way was meant for what stood there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: of other places
  useLayoutEffect(restTaps, [places]);
  const list = useRef<FlatListInstance>(null);
  useToTop(() => list.current?.scrollToOffset({ offset: 0 }));
  return (
    <FlatList
      ref={list}
      data={rows}
      // What the page adds stays as it is when the screen comes anew with another number of rows.
      keyExtractor={(row, index) => (typeof row === 'string' ? row : String(index))}
      renderItem={({ item }: { item: Control | Part }) =>
        typeof item === 'string' ? (parts[item] ?? null) : <Row control={item} />
      }
      // No phone shows more at once.
      initialNumToRender={15}
      windowSize={5}
      contentContainerStyle={[listColumn, { paddingTop: lead.get(first?.kind) ?? 10, paddingBottom: 20 }, style]}
      {...useOverflow()}
    />
  );
}

const styles = StyleSheet.create({
  // A control that this version does not know may stand for several.
  row: { gap: 10, paddingTop: 10, paddingHorizontal: 20 },
});
