import { useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { column, fill } from '../../kit/theme/layout';
import type { DynamicWidgetsItem } from './FeedReply';
import { readScreen } from './screen/readScreen';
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
}

/** Most events say all by themselves; an item adds a title, or a page to show first. */
function onClicked(event: string, { items, feedName }: Props): Promise<void> {
  const item = items.find(({ action }) => action === event);
  const transitionUrl = item?.transitionUrl ?? item?.transitionFeed;
  return Nav.navOnTap(event, { feedName, title: item?.title, transitionUrl });
}

/** Draws a screen that the back end describes, and carries out its taps. */
export function JsonWidget(props: Props) {
  const { screenJson, isCard } = props;
  const screen = useMemo(() => readScreen(screenJson), [screenJson]);
  if (!screen) return null;
  const onTap = (event: string) => void onClicked(event, props);
  const drawn = <ScreenNode control={screen} />;
  return (
    <SurroundingsContext value={{ isCard, onDark: false, onTap }}>
      {isCard || screen.kind === 'page' ? (
        drawn
      ) : (
        <ScrollView
          style={[fill, { backgroundColor: getColor('DynamicWidgetsPage', 'color5') }]}
          contentContainerStyle={[column(), styles.content]}
        >
          {drawn}
        </ScrollView>
      )}
    </SurroundingsContext>
  );
}

const styles = StyleSheet.create({ content: { padding: 20 } });
