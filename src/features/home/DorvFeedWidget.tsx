import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Ombrix } from '../../clients/health-score/Ombrix';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { own } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { DorvCardWidgetSmall } from '../../kit/cards/DorvCardWidgetSmall';
import { Guarded } from '../../kit/Guarded';
import { HealthscoreCardWidget } from '../../kit/health/HealthscoreCardWidget';
import { Page } from '../../kit/Page';
import { feedPath } from '../feed';
import { DynamicWidgetsPage } from '../feed/views';
import { AskUserWidget } from '../questionnaires/views';
import { AvatarSection } from './AvatarSection';
import { homeFeed } from './homeFeed';

/** The member's name leads to the membership card. Nobody is greeted without one. */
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

/** What the edition shows of the health score, once there is one: a card for each of two settings. */
function HealthSections() {
  const detail = useObserver(Ombrix.healthScoreObserver);
  const { hideAllDorvOmbrix, ombrixConfig } = configuration();
  if (!detail || hideAllDorvOmbrix) return null;
  const score = !detail.hide && (
    <Guarded name="healthscore_card">
      <View style={styles.card}>
        <HealthscoreCardWidget healthScoreDetail={detail} mode="large" />
      </View>
    </Guarded>
  );
  return (
    <>
      {own(ombrixConfig, 'avatar') === 1 && (
        <Guarded name="dorv_avatar">
          <AvatarSection detail={detail} />
        </Guarded>
      )}
      {own(ombrixConfig, 'avatar') === 2 && score}
      {own(ombrixConfig, 'healthscoreCard') === 1 && score}
      <Guarded name="ask user">
        <AskUserWidget />
      </Guarded>
    </>
  );
}

/** The home feed: cards of the app's own, then what the scheme has to say. */
export const DorvFeedWidget = () => (
  <Page flush isWide scrolls={false} appBar={<AppBarWidget />}>
    <DynamicWidgetsPage
      path={homeFeed()}
      mode="card"
      head={
        <>
          <Greeting />
          <HealthSections />
        </>
      }
      style={styles.feed}
    />
  </Page>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: 20, marginTop: 10 },
  feed: { paddingTop: 0, paddingBottom: 100 },
});
