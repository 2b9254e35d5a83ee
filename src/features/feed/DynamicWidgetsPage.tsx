import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { type KeyMap, own } from '../../core/records';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { type Loaded, LoadState, useLoaded } from '../../kit/Load';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { Text } from '../../kit/Text';
import { useHasPageBeneath } from '../../kit/useHasPageBeneath';
import { DynamicFeed, feedKey, feedNameOf } from './DynamicFeed';
import type { FeedReply } from './FeedReply';
import { JsonWidget } from './JsonWidget';

interface Props {
  path: string;
  /** Asked beside the usual values, such as the query of a link. */
  data?: KeyMap;
  /** A card is part of a page; else the feed fills its place. */
  mode: 'normal' | 'card';
  /** Its place lies under an app bar already. */
  hasBar?: boolean;
}

/** The phone's copy at once, then the one of this run. */
function useFeed(path: string, data: KeyMap | undefined): [Loaded<FeedReply>, () => void] {
  const key = feedKey(path, data);
  const [stored] = useLoaded(() => DynamicFeed.getStored(path, data), key);
  const [fresh, tryAgain] = useLoaded(() => DynamicFeed.getFeed(path, data), key);
  const hasStored = typeof stored !== 'string' || stored === 'loading';
  return [typeof fresh === 'string' && hasStored ? stored : fresh, tryAgain];
}

/** A screen that the product back end describes. */
export function DynamicWidgetsPage({ path, data, mode, hasBar }: Props) {
  const [feed, tryAgain] = useFeed(path, data);
  if (typeof feed === 'string') return <Missing why={feed} mode={mode} hasBar={hasBar} onTryAgain={tryAgain} />;
  const isCard = mode === 'card';
  const name = feedNameOf(path);
  return (
    <JsonWidget
      screenJson={own(feed.feedMap, name)}
      items={feed.items}
      feedName={isCard ? 'feed_from_click_listener' : name}
      isCard={isCard}
      hasBar={hasBar}
    />
  );
}

const FAILED = 'Cannot get feed';

interface MissingProps extends Pick<Props, 'mode' | 'hasBar'> {
  why: Exclude<Loaded<FeedReply>, FeedReply>;
  onTryAgain: () => void;
}

/** The way on is back; where there is no page to go back to, it is another try. */
function Missing({ why, mode, hasBar, onTryAgain }: MissingProps) {
  const { close } = usePage();
  const { back, tryAgain, noConnection } = getString();
  const hasPageBeneath = useHasPageBeneath();
  const button = hasPageBeneath ? { label: back, onPress: close } : { label: tryAgain, onPress: onTryAgain };
  if (mode === 'card') {
    if (why === 'loading') return null;
    return (
      <View style={styles.failed}>
        <Text aria-live="polite" style={{ color: getColor('EmptyStateWidget', 'color8') }}>
          {why === 'no connection' ? noConnection : FAILED}
        </Text>
        <PrimaryOutlineButton {...button} />
      </View>
    );
  }
  if (why === 'loading' || why === 'no connection')
    return <LoadState state={why} onRetry={onTryAgain} onCancel={hasPageBeneath ? close : undefined} />;
  // A home without its feed still has the way to support, on its bar.
  return <EmptyStateWidget message={FAILED} {...button} showAppBar={!hasPageBeneath && !hasBar} />;
}

const styles = StyleSheet.create({ failed: { alignItems: 'center', gap: 20, padding: 20 } });
