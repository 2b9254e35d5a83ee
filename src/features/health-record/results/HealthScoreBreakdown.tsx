import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { xMediumText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { about } from '../about';
import { BasicInfoButton } from '../BasicInfoButton';
import { DetailsPage } from '../DetailsPage';
import { SimpleLineChart } from '../graphs/SimpleLineChart';
import { ResultPlace, ResultState } from '../ResultState';
import { SectionTitle } from '../SectionTitle';
import { showHealthBreakdown } from './HealthBreakdownPopup';
import { InfluenceCard } from './InfluenceCard';
import { RangeMenu } from './RangeMenu';
import { ranges } from './ranges';
import { useGraph } from './useGraph';

/** The health score over time, beside the population average. */
export function HealthScoreBreakdown() {
  const [range, setRange] = useState<GraphRange>('year');
  const [scores, tryAgain] = useGraph('healthscore', range);
  return (
    <DetailsPage>
      <View style={styles.page}>
        <SectionTitle title="Health Summary Breakdown" about={about.summary} />
        <Text>
          Compare your Health Score to the population average, learn how to improve your Health Score, see the current
          data points used to calculate your Health Score – and more.
        </Text>
        <Card>
          <View style={styles.head}>
            <RangeMenu range={range} onChoose={setRange} />
            <BasicInfoButton label="What makes up my health summary" onTap={showHealthBreakdown} />
          </View>
          <ResultPlace expected={190}>
            {typeof scores === 'string' ? (
              <ResultState
                state={scores}
                failure="Something went wrong and your Health Summary could not be fetched at this moment"
                onRetry={tryAgain}
              />
            ) : (
              <SimpleLineChart
                label={`Health Summary ${ranges[range].phrase}`}
                points={[...scores.dataPoints].reverse()}
              />
            )}
          </ResultPlace>
          <View style={styles.legend}>
            <Line color="#003087" name="Your Health Summary" />
            <Line color="#28B6BD" name="Population Avg." />
          </View>
        </Card>
        <InfluenceCard />
      </View>
    </DetailsPage>
  );
}

const Line = ({ color, name }: { color: string; name: string }) => (
  <View style={styles.line}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text style={[xMediumText, styles.name]}>{name}</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 15 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', columnGap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
  name: { flexShrink: 1 },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
