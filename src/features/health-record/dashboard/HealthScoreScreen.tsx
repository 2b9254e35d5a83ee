import { StyleSheet, View } from 'react-native';
import { Nav } from '../../../core/Nav';
import { boldText, largeText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import { NO_SCORE } from '../../../kit/health/HealthScore';
import { Text } from '../../../kit/Text';
import { status } from '../../../kit/theme/status';
import { useIsLargeText } from '../../../kit/useIsLargeText';
import { about } from '../about';
import { PHRModule } from '../PHRModule';
import { HealthScoreConnectable } from '../results/HealthScoreConnectable';
import { ViewAllButton } from '../ViewAllButton';
import { HeartAnimation } from './HeartAnimation';
import { Section } from './Section';
import type { SectionProps } from './SectionProps';
import { ShareReport } from './ShareReport';
import { deviceNameIn, openDeviceResults } from './WearablesScreen';

export function HealthScoreScreen(props: SectionProps) {
  const isLarge = useIsLargeText();
  return (
    <>
      <ShareReport />
      <Section isGrey title="My Health Summary" about={about.summary}>
        <View style={[styles.parts, !isLarge && styles.row]}>
          <View style={!isLarge && styles.sources}>
            <Sources {...props} />
          </View>
          <Score {...props} />
        </View>
        <ViewAllButton of="health summary" onPress={() => void Nav.push('/HealthScoreBreakdown')} />
      </Section>
    </>
  );
}

function Sources({ summary, reload }: SectionProps) {
  const { hasLinkedWearables, indications, physicalScreenings } = summary;
  const openResults = () => void Nav.push('/ClinicalResultsBreakdown').then(reload);
  const link = () => void PHRModule.connectWearableDeviceFunction().then(reload);
  return (
    <View style={styles.list}>
      <HealthScoreConnectable
        icon="clipboard"
        title="Clinical Data"
        actionText=""
        source={indications}
        onTap={openResults}
      />
      <HealthScoreConnectable
        icon="scan"
        title="Screenings"
        actionText=""
        source={physicalScreenings}
        onTap={() => void Nav.push('/ScreeningDetails')}
      />
      <HealthScoreConnectable
        icon="watch"
        title={deviceNameIn(summary)}
        actionText="Connect Now"
        source={hasLinkedWearables}
        onTap={hasLinkedWearables === 'none' ? link : () => void openDeviceResults(summary)}
      />
    </View>
  );
}

const Score = ({ summary: { currentHealthScore, currentHealthScoreComment } }: SectionProps) => (
  <Card style={styles.score}>
    <HeartAnimation score={currentHealthScore} />
    {currentHealthScoreComment && (
      <Text style={[largeText, boldText, styles.comment, { color: status.success.text }]}>
        {currentHealthScoreComment}
      </Text>
    )}
    {currentHealthScore === null && (
      // An empty heart alone would look like a score of 0.
      <Text aria-hidden style={styles.comment}>
        {NO_SCORE}
      </Text>
    )}
  </Card>
);

const styles = StyleSheet.create({
  parts: { gap: 15 },
  row: { flexDirection: 'row' },
  sources: { width: '42%' },
  list: { gap: 10 },
  score: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', padding: 15 },
  comment: { textAlign: 'center' },
});
