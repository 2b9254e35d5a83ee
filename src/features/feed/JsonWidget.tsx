import { useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Nav } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Guarded } from '../../kit/Guarded';
import { Page } from '../../kit/Page';
import { column } from '../../kit/theme/layout';
import { useHasPageBeneath } from '../../kit/useHasPageBeneath';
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
  /** Under the app bar of a page, whose place it fills. */
  hasBar?: boolean;
}

/** Most events say all by themselves; an item adds a title, or a page to show first. */
function onClicked(event: string, { items, feedName }: Props): Promise<void> {
  const item = items.find(({ action }) => action === event);
  const transitionUrl = item?.transitionUrl ?? item?.transitionFeed;
  return Nav.navOnTap(event, { feedName, title: item?.title, transitionUrl });
}

/** Draws a screen that the back end describes, and carries out its taps. */
export function JsonWidget(props: Props) {
  const { screenJson, isCard, hasBar } = props;
  const screen = useMemo(() => readScreen(screenJson), [screenJson]);
  const hasPageBeneath = useHasPageBeneath();
  const onTap = (event: string) => void onClicked(event, props);
  const drawn = screen && (
    <SurroundingsContext value={{ onDark: false, onTap }}>
      <Guarded name="feed_screen">
        <ScreenNode control={screen} />
      </Guarded>
    </SurroundingsContext>
  );
  if (isCard) return drawn;
  if (hasBar) return <ScrollView contentContainerStyle={[column(), styles.content]}>{drawn}</ScrollView>;
  // Whatever the back end sent, or forgot, there is a way back.
  const needsBar = screen?.kind === 'page' || hasPageBeneath;
  return <Page appBar={needsBar ? <AppBarWidget title={screen?.title ?? undefined} /> : undefined}>{drawn}</Page>;
}

const styles = StyleSheet.create({ content: { padding: 20 } });
