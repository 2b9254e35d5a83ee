import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefetch } from '../../core/invalidate';
import { usePage } from '../../core/Nav';
import { own } from '../../core/records';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { type Loaded, LoadState, useIsLate, useLoaded } from '../../kit/Load';
import { useOwnOfflineMessage, useStaleContent } from '../../kit/loading/StaleContent';
import { useRetryOnline } from '../../kit/loading/useRetryOnline';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { SignedOut } from '../../kit/prompts/LoadFailed';
import { Text } from '../../kit/Text';
import { useHasPageBeneath } from '../../kit/useHasPageBeneath';
import { type Asked, DynamicFeed, feedNameOf } from './DynamicFeed';
import type { FeedReply } from './FeedReply';
import { JsonWidget, type Place } from './JsonWidget';

interface Props extends Place, Asked {
  /** "card": the feed is part of another page. "normal": it is the whole page. */
  mode: 'normal' | 'card';
  /** Shown while a card loads. */
  waiting?: ReactElement;
  /** The surrounding page already has an app bar. */
  hasBar?: boolean;
  /** Never shows a stale copy. For feeds with a balance. */
  fresh?: boolean;
}

const getFeed = ({ path, data }: Asked) => DynamicFeed.getFeed(path, data);
const getNone = async () => null;

/** The first feed that is available, then the latest one. */
function useFeed({ path, data, fresh }: Asked & Pick<Props, 'fresh'>): [Loaded<FeedReply>, () => void] {
  const [first] = useLoaded(fresh ? getNone : DynamicFeed.getFirst, { path, data });
  const [latest, tryAgain] = useLoaded(getFeed, { path, data }, fresh ? 'once' : undefined);
  useRefetch(() => {
    // An old balance is not even shown while the new one loads. `useLoaded` refetches all others itself.
    if (fresh) tryAgain();
  });
  const isThere = typeof latest !== 'string';
  const isWaiting = latest === 'loading';
  const isLate = useIsLate(isWaiting);
  const trouble = isWaiting ? isLate && 'late' : !isThere && latest;
  useStaleContent((typeof first !== 'string' && trouble) || null, isWaiting ? null : tryAgain);
  const mayHaveFirst = typeof first !== 'string' || first === 'loading';
  return [!isThere && mayHaveFirst ? first : latest, tryAgain];
}

const EMPTY = { kind: 'column' };

/** A server-driven screen. */
export function DynamicWidgetsPage({ path, data, mode, hasBar, fresh, waiting, head, middle, foot, style }: Props) {
  const [feed, tryAgain] = useFeed({ path, data, fresh });
  const isCard = mode === 'card';
  const isMissing = typeof feed === 'string';
  const missing = isMissing && <Missing why={feed} mode={mode} hasBar={hasBar} onTryAgain={tryAgain} />;
  if (missing && !isCard) return missing;
  const name = feedNameOf(path);
  // Hidden until the feed is loaded, because it would push them down.
  const below = feed === 'loading' ? null : { middle, foot };
  return (
    <JsonWidget
      screenJson={isMissing ? EMPTY : own(feed.feedMap, name)}
      items={isMissing ? [] : feed.items}
      feedName={isCard ? 'feed_from_click_listener' : name}
      hasBar={isCard || hasBar}
      head={
        isCard ? (
          <>
            {head}
            {missing}
            {feed === 'loading' && waiting}
          </>
        ) : undefined
      }
      {...below}
      style={style}
    />
  );
}

const FAILED = 'Cannot get feed';

interface MissingProps extends Pick<Props, 'mode' | 'hasBar'> {
  why: Exclude<Loaded<FeedReply>, FeedReply>;
  onTryAgain: () => void;
}

/** The button retries without a connection, or when there is no page to go back to. Otherwise it leads back. */
function Missing({ why, mode, hasBar, onTryAgain }: MissingProps) {
  const { close } = usePage();
  const { back, tryAgain, noConnection } = getString();
  const hasPageBeneath = useHasPageBeneath();
  const isOfflineCard = mode === 'card' && why === 'no connection';
  useOwnOfflineMessage(isOfflineCard);
  useRetryOnline(isOfflineCard ? onTryAgain : null);
  const button =
    hasPageBeneath && !isOfflineCard ? { label: back, onPress: close } : { label: tryAgain, onPress: onTryAgain };
  if (mode === 'card') {
    if (why === 'loading') return null;
    if (why === 'signed out') return <SignedOut />;
    return (
      <View style={styles.failed}>
        <Text aria-live="polite" style={{ color: getColor('EmptyStateWidget', 'color8') }}>
          {why === 'no connection' ? noConnection : FAILED}
        </Text>
        <PrimaryOutlineButton {...button} />
      </View>
    );
  }
  const state =
    why === 'loading' || why === 'no connection' || why === 'signed out' ? (
      <LoadState state={why} onRetry={onTryAgain} />
    ) : (
      <EmptySection message={FAILED} {...button} />
    );
  if (hasBar) return state;
  return (
    <Page flush scrolls={false} appBar={<AppBarWidget />}>
      {state}
    </Page>
  );
}

const styles = StyleSheet.create({
  failed: { alignItems: 'center', gap: 20, padding: 20, paddingTop: 30 },
});
