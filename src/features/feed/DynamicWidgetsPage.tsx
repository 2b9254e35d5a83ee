import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { type KeyMap, own } from '../../core/records';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { type Loaded, useLoaded } from '../../kit/Load';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { Text } from '../../kit/Text';
import { useHasPageBeneath } from '../../kit/useHasPageBeneath';
import { useIsSlow } from '../../kit/useIsSlow';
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
  const isCard = mode === 'card';
  if (feed === 'loading') return isCard ? null : <Waiting />;
  if (typeof feed === 'string') return <Failed isCard={isCard} onTryAgain={tryAgain} />;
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

function Waiting() {
  const { close } = usePage();
  const hasPageBeneath = useHasPageBeneath();
  return useIsSlow() ? <LoadingWidget onCancel={hasPageBeneath ? close : undefined} /> : null;
}

/** The way on is back; where there is no page to go back to, it is another try. */
function Failed({ isCard, onTryAgain }: { isCard: boolean; onTryAgain: () => void }) {
  const { close } = usePage();
  const { back, tryAgain } = getString();
  const message = 'Cannot get feed';
  const button = useHasPageBeneath() ? { label: back, onPress: close } : { label: tryAgain, onPress: onTryAgain };
  if (!isCard) return <EmptyStateWidget message={message} {...button} />;
  return (
    <View style={styles.failed}>
      <Text aria-live="polite" style={{ color: getColor('EmptyStateWidget', 'color8') }}>
        {message}
      </Text>
      <PrimaryOutlineButton {...button} />
    </View>
  );
}

const styles = StyleSheet.create({ failed: { alignItems: 'center', gap: 20, padding: 20 } });
