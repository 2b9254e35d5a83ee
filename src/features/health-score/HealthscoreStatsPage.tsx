import { StyleSheet, View } from 'react-native';
import { Ombrix } from '../../clients/health-score/Ombrix';
import { useObserver } from '../../core/Observer';
import { boldText, getColor, mediumText, textStyleColor } from '../../core/style';
import { configuration } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Header } from '../../kit/Header';
import { HealthscoreCardWidget } from '../../kit/health/HealthscoreCardWidget';
import { HealthscoreHistoryWidget } from '../../kit/health/HealthscoreHistoryWidget';
import { Page } from '../../kit/Page';
import { DynamicWidgetsPage, feedPath } from '../feed';

/** The member's health score in detail, and what the scheme has to say about it. */
export function HealthscoreStatsPage() {
  const detail = useObserver(Ombrix.healthScoreObserver);
  const score =
    detail && !detail.hide ? (
      <View style={styles.score}>
        <HealthscoreCardWidget mode="small" healthScoreDetail={detail} />
        <HistoryHeader />
        <HealthscoreHistoryWidget healthScoreDetail={detail} />
      </View>
    ) : undefined;
  return (
    <Page flush isWide scrolls={false} appBar={<AppBarWidget title={<UnseenTitle />} />}>
      <DynamicWidgetsPage
        mode="card"
        path={feedPath('healthScoreStatsFeed')}
        data={{ scheme: configuration().scheme }}
        head={score}
      />
    </Page>
  );
}

/** The cards name themselves to whoever sees them. */
const UnseenTitle = () => <View role="heading" {...{ 'aria-level': 1 }} aria-label="Health score" />;

const HistoryHeader = () => (
  <Header
    text="HEALTH SCORE HISTORY"
    leading={{ text: { ...mediumText, ...textStyleColor('HealthscoreCardWidget', 'accent2') }, box: 'transparent' }}
    trailing={{
      text: { ...mediumText, ...boldText, ...textStyleColor('HealthscoreCardWidget', 'color5') },
      box: getColor('HealthscoreHistoryWidget', 'color1'),
    }}
  />
);

const styles = StyleSheet.create({ score: { gap: 20, padding: 20, paddingTop: 10, paddingBottom: 10 } });
