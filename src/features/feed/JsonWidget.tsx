import { useMemo } from 'react';
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native';
import { Nav } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Guarded } from '../../kit/Guarded';
import { Page, useOverflow } from '../../kit/Page';
import { column, listColumn } from '../../kit/theme/layout';
import type { DynamicWidgetsItem } from './FeedReply';
import { type Control, readScreen, rowsOf } from './screen/readScreen';
import { ScreenNode } from './screen/ScreenNode';
import { SurroundingsContext } from './screen/Surroundings';

interface Props {
  /** The description of a screen, as the back end sent it. */
  screenJson: unknown;
  /** What is known of the screen's taps. */
  items: readonly DynamicWidgetsItem[];
  feedName: string;
  /** Part of a page, which has its own app bar and scrolls. */
  isCard: boolean;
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
  const { screenJson, isCard, hasBar } = props;
  const screen = useMemo(() => readScreen(screenJson), [screenJson]);
  const onTap = (event: string, words: string | null) => void onClicked(event, words, props);
  const drawn = screen && (
    <SurroundingsContext value={{ onDark: false, onTap }}>
      <Guarded name="feed_screen">
        {isCard ? <ScreenNode control={screen} /> : <Rows screen={screen} width={hasBar ? column() : listColumn} />}
      </Guarded>
    </SurroundingsContext>
  );
  if (isCard || hasBar) return drawn;
  return (
    <Page flush scrolls={false} appBar={<AppBarWidget title={screen?.title ?? undefined} />}>
      {drawn}
    </Page>
  );
}

/** A screen that scrolls by itself: what is far out of sight is not drawn. */
function Rows({ screen, width }: { screen: Control; width: ViewStyle }) {
  const rows = useMemo(() => rowsOf(screen), [screen]);
  return (
    <FlatList
      data={rows}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <View style={index > 0 && styles.below}>
          <ScreenNode control={item} />
        </View>
      )}
      // No phone shows more at once.
      initialNumToRender={15}
      windowSize={5}
      contentContainerStyle={[width, styles.content]}
      {...useOverflow()}
    />
  );
}

const styles = StyleSheet.create({ content: { padding: 20 }, below: { paddingTop: 10 } });
