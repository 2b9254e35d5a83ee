import { StyleSheet, View } from 'react-native';
import { boldText, getColor, mediumText, textStyleColor } from '../../core/style';
import { configuration } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Header } from '../../kit/Header';
import { NO_SCORE } from '../../kit/health/HealthScore';
import { HealthscoreCardWidget } from '../../kit/health/HealthscoreCardWidget';
import { InlineSkeletonRows } from '../../kit/loading/SkeletonRows';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { feedPath } from '../feed';
import { DynamicWidgetsPage } from '../feed/views';
import { HealthscoreHistoryWidget } from './HealthscoreHistoryWidget';
import { useHealthScore } from './loadHealthScore';

/** The member's health score with its history, above the scheme's feed about it. */
export function HealthscoreStatsPage() {
  const detail = useHealthScore();
  return (
    <Page flush isWide scrolls={false} appBar={<AppBarWidget title="Health score" />}>
      <DynamicWidgetsPage
        mode="card"
        path={feedPath('healthScoreStatsFeed')}
        data={{ scheme: configuration().scheme }}
        head={
          <View style={styles.score}>{detail === 'loading' ? <InlineSkeletonRows /> : <Score detail={detail} />}</View>
        }
      />
    </Page>
  );
}

const Score = ({ detail }: { detail: ReturnType<typeof useHealthScore> }) =>
  typeof detail === 'string' || detail.hide ? (
    <Text>{NO_SCORE}</Text>
  ) : (
    <>
      <HealthscoreCardWidget mode="small" healthScoreDetail={detail} />
      <HistoryHeader />
      <HealthscoreHistoryWidget healthScoreDetail={detail} />
    </>
  );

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
