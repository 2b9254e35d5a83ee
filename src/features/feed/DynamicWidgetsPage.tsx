import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { type KeyMap, own } from '../../core/records';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { Text } from '../../kit/Text';
import { useHasPageBeneath } from '../../kit/useHasPageBeneath';
import { useIsSlow } from '../../kit/useIsSlow';
import { DynamicFeed, feedKey, feedNameOf } from './DynamicFeed';
import type { FeedReply } from './FeedReply';
import { JsonWidget } from './JsonWidget';

type Loaded = FeedReply | 'loading' | 'failed';

interface Props {
  path: string;
  /** Asked beside the usual values, such as the query of a link. */
  data?: KeyMap;
  /** A card is part of a page; else the feed fills its place. */
  mode: 'normal' | 'card';
}

/** Shows the phone's copy at once, then the one of this run. */
async function load(path: string, data: KeyMap | undefined, show: (feed: FeedReply | 'failed') => void): Promise<void> {
  const stored = await DynamicFeed.getStored(path, data);
  if (stored) show(stored);
  const fresh = await DynamicFeed.getFeed(path, data).catch(() => null);
  if (fresh || !stored) show(fresh ?? 'failed');
}

function useFeed(path: string, data: KeyMap | undefined): [Loaded, () => void] {
  const [feed, setFeed] = useState<Loaded>('loading');
  const [attempt, setAttempt] = useState(1);
  const key = feedKey(path, data);
  const begin = useEffectEvent((show: (feed: FeedReply | 'failed') => void) => load(path, data, show));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another feed, or another try, loads anew
  useEffect(() => {
    let isShown = true;
    void begin((loaded) => isShown && setFeed(loaded));
    return () => {
      isShown = false;
    };
  }, [key, attempt]);
  const tryAgain = () => {
    setFeed('loading');
    setAttempt(attempt + 1);
  };
  return [feed, tryAgain];
}

/** A screen that the product back end describes. */
export function DynamicWidgetsPage({ path, data, mode }: Props) {
  const [feed, tryAgain] = useFeed(path, data);
  const isCard = mode === 'card';
  if (feed === 'loading') return isCard ? null : <Waiting />;
  if (feed === 'failed') return <Failed isCard={isCard} onTryAgain={tryAgain} />;
  const name = feedNameOf(path);
  return (
    <JsonWidget
      screenJson={own(feed.feedMap, name)}
      items={feed.items}
      feedName={isCard ? 'feed_from_click_listener' : name}
      isCard={isCard}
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
