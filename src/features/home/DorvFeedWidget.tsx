import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HealthScoreDetail } from '../../clients/health-score/HealthScoreDetail';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { own } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { DorvCardWidgetSmall } from '../../kit/cards/DorvCardWidgetSmall';
import { ErrorBoundary } from '../../kit/ErrorBoundary';
import { HealthscoreCardWidget } from '../../kit/health/HealthscoreCardWidget';
import { InlineSkeletonRows } from '../../kit/loading/SkeletonRows';
import { Page } from '../../kit/Page';
import { avatarShown } from '../../kit/user/AvatarToggleWidget';
import { hasAvatar } from '../avatar';
import { feedPath } from '../feed';
import { DynamicWidgetsPage } from '../feed/views';
import { useHealthScore } from '../health-score';
import { AskUserWidget } from '../questionnaires/views';
import { AvatarSection } from './AvatarSection';
import { homeFeed } from './homeFeed';

/** A greeting that opens the membership card. Left out if the first name is unknown. */
function Greeting() {
  const { firstName, memberNumber } = Variables.primaryUser ?? {};
  const [name] = firstName?.split(' ') ?? [];
  useEffect(() => {
    if (!name) void LogUtils.log('memebership_details_card', 'no first name');
  }, [name]);
  if (!name) return null;
  const card = <DynamicWidgetsPage path={feedPath('medicalAidCardFeed')} mode="normal" />;
  return (
    <DorvCardWidgetSmall
      label={`Hello ${name}`}
      description={memberNumber ?? undefined}
      onPress={() => void Nav.push('/medical-aid-card-feed', card)}
    />
  );
}

/**
 * The score's card appears once for each of two settings of the edition. Below it are questions that make the score more
 * exact.
 */
function HealthSections({ detail }: { detail: HealthScoreDetail }) {
  const { ombrixConfig } = configuration();
  const score = !detail.hide && (
    <ErrorBoundary name="healthscore_card">
      <View style={styles.card}>
        <HealthscoreCardWidget healthScoreDetail={detail} mode="large" />
      </View>
    </ErrorBoundary>
  );
  return (
    <>
      {own(ombrixConfig, 'avatar') === 2 && score}
      {own(ombrixConfig, 'healthscoreCard') === 1 && score}
      <ErrorBoundary name="ask user">
        <AskUserWidget />
      </ErrorBoundary>
    </>
  );
}

/**
 * The home feed: the scheme's rows, with some cards of the app. Late content has its space reserved or is added at the
 * bottom, so that nothing moves under the member's finger.
 */
export function DorvFeedWidget() {
  const isAvatarShown = useObserver(avatarShown);
  const score = useHealthScore();
  return (
    <Page flush isWide scrolls={false} appBar={<AppBarWidget />}>
      <DynamicWidgetsPage
        path={homeFeed()}
        mode="card"
        head={<Greeting />}
        waiting={<InlineSkeletonRows />}
        middle={
          hasAvatar() && isAvatarShown ? (
            <ErrorBoundary name="dorv_avatar">
              <View style={styles.card}>
                <AvatarSection score={score} />
              </View>
            </ErrorBoundary>
          ) : undefined
        }
        foot={typeof score === 'string' ? undefined : <HealthSections detail={score} />}
        style={styles.feed}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 20, marginTop: 10 },
  feed: { paddingTop: 0, paddingBottom: 100 },
});
