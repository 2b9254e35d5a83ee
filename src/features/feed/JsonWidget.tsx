import { memo, type ReactElement, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import { Nav } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { ErrorBoundary } from '../../kit/ErrorBoundary';
import { Page, useOverflow } from '../../kit/Page';
import { useRowGuard } from '../../kit/TapGuard';
import { listColumn } from '../../kit/theme/layout';
import { useScrollToTop } from '../../kit/useScrollToTop';
import type { DynamicWidgetsItem } from './FeedReply';
import { type Control, readScreen, rowsOf } from './screen/readScreen';
import { ScreenContext } from './screen/ScreenContext';
import { ScreenNode } from './screen/ScreenNode';

/** Content that a page adds to the screen. It scrolls with it. */
export interface Place {
  /** At the top. */
  head?: ReactElement;
  /** Above the screen's first heading. */
  middle?: ReactElement;
  /** At the bottom. */
  foot?: ReactElement;
  /** The style of the scrolling content. */
  style?: ViewStyle;
}

interface Props extends Place {
  /** The back end's description of the screen. */
  screenJson: unknown;
  /** Details for the screen's tap events. */
  items: readonly DynamicWidgetsItem[];
  feedName: string;
  /** The surrounding page already has an app bar. */
  hasBar?: boolean;
}

/** Few events have an item. It adds a title, or a page to show first. */
function onClicked(event: string, words: string | null, { items, feedName }: Props): Promise<void> {
  const item = items.find(({ action }) => action === event);
  const transitionUrl = item?.transitionUrl ?? item?.transitionFeed;
  return Nav.navOnTap(event, { feedName, title: item?.title, words, transitionUrl });
}

/** Renders a server-driven screen and handles its taps. */
export function JsonWidget(props: Props) {
  const { screenJson, hasBar, head, middle, foot, style } = props;
  // A refetched feed often has the same content. Comparing it as text avoids rendering the rows again.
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
    <ScreenContext value={surroundings}>
      <Rows screen={screen} parts={{ head, middle, foot }} style={style} />
    </ScreenContext>
  );
  if (hasBar) return drawn;
  return (
    <Page flush scrolls={false} appBar={<AppBarWidget title={screen?.title ?? undefined} />}>
      {drawn}
    </Page>
  );
}

/** If a row fails to render, the others stay. Memoised, so that it doesn't render again with its page. */
const Row = memo(({ control }: { control: Control }) => (
  <View style={[styles.row, control.kind !== 'entry' && styles.apart]}>
    <ErrorBoundary name="feed_screen">
      <ScreenNode control={control} />
    </ErrorBoundary>
  </View>
));

type Part = 'head' | 'middle' | 'foot';

/** The screen's rows, with placeholders for the content of the page. */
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

/** The padding at the top when there is no head. Depends on the kind of the first row. */
const lead = new Map<string | undefined, number>([
  ['heading', 0],
  ['entry', 20],
]);

function Rows({ screen, parts, style }: RowsProps) {
  // The head is a row, not a list header: with a tall header, browsers render the wrong rows.
  const rows = useMemo(() => listOf(screen), [screen]);
  const first = parts.head ? undefined : rows.find((row) => typeof row !== 'string');
  useRowGuard(rows.map((row) => (typeof row === 'string' ? row : (row.tap ?? row.kind))));
  const list = useRef<FlatListInstance>(null);
  useScrollToTop(() => list.current?.scrollToOffset({ offset: 0 }));
  return (
    <FlatList
      ref={list}
      data={rows}
      // Fixed keys keep the state of the page's own content when the number of rows changes.
      keyExtractor={(row, index) => (typeof row === 'string' ? row : String(index))}
      renderItem={({ item }: { item: Control | Part }) =>
        typeof item === 'string' ? (parts[item] ?? null) : <Row control={item} />
      }
      // Enough for the tallest phone.
      initialNumToRender={15}
      windowSize={5}
      contentContainerStyle={[listColumn, { paddingTop: lead.get(first?.kind) ?? 10, paddingBottom: 20 }, style]}
      {...useOverflow()}
    />
  );
}

const styles = StyleSheet.create({
  // The gap is for an unknown control, which may have several children.
  row: { gap: 10, paddingHorizontal: 20 },
  // Entries are separated by a line.
  apart: { paddingTop: 10 },
});
