import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { Nav } from '../../core/Nav';
import { useTextScale } from '../../core/platform/textScale';
import { boldText, getColor, mediumText, textStyleColor, xMediumText } from '../../core/style';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { Card } from '../cards/Card';
import { Header } from '../Header';
import { Text } from '../Text';
import type { HealthScore } from './HealthScore';
import { ScoreGauge } from './ScoreGauge';

const KEY = 'HealthscoreCardWidget';
/** How many letters fit on the two lines inside the ring. */
const ROOM_IN_RING = 44;

interface Props {
  healthScoreDetail: HealthScore;
  /** The home page shows the large one, which has a button to the statistics. */
  mode: 'small' | 'large';
}

/** The member's health score, and how it compares. */
export function HealthscoreCardWidget({ healthScoreDetail, mode }: Props) {
  const Score = mode === 'large' ? LargeScore : SmallScore;
  return (
    <Card background={getColor(KEY, 'color7')} style={styles.card}>
      <View style={styles.head}>
        <Title />
        {mode === 'large' && <WhiteOutlineButton label="Stats" onPress={() => void Nav.push('/healthscore-page')} />}
      </View>
      <Score detail={healthScoreDetail} />
    </Card>
  );
}

function Title() {
  const white = { ...mediumText, ...textStyleColor(KEY, 'color5') };
  return (
    <Header
      text="YOUR HEALTH SCORE"
      trailingWords={2}
      leading={{ text: white, box: 'transparent' }}
      trailing={{ text: { ...white, ...boldText }, box: getColor(KEY, 'color1') }}
    />
  );
}

function SmallScore({ detail }: { detail: HealthScore }) {
  return (
    <View style={styles.beside}>
      <ScoreGauge healthScore={detail.healthScore} size={Constants.maxWidth / 4} />
      <Text style={[xMediumText, textStyleColor(KEY, 'color5'), styles.rest]}>{detail.benchmark}</Text>
    </View>
  );
}

/** A sentence that doesn't fit into the ring is shown below it. */
function LargeScore({ detail: { healthScore, benchmark } }: { detail: HealthScore }) {
  const fits = benchmark.length * useTextScale() <= ROOM_IN_RING;
  const sentence = <Text style={[xMediumText, textStyleColor(KEY, 'color5'), styles.sentence]}>{benchmark}</Text>;
  return (
    <View style={styles.below}>
      <ScoreGauge large healthScore={healthScore} size={Constants.maxWidth * 0.56}>
        {fits && <View style={styles.inRing}>{sentence}</View>}
      </ScoreGauge>
      {!fits && sentence}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 20 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  below: { alignItems: 'center', gap: 15 },
  rest: { flex: 1 },
  inRing: { width: '70%' },
  sentence: { textAlign: 'center' },
});
