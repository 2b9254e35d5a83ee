import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { compareHealthScores, type HealthScoreInfluences } from '../../../clients/health-record/healthScore';
import type { Day } from '../../../core/days';
import { boldText, colour, xlargeText, xMediumText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import { useLoaded } from '../../../kit/Load';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { AppIcon } from '../AppIcon';
import { ChoiceMenu } from '../ChoiceMenu';
import { ResultPlace, ResultState } from '../ResultState';
import { HealthScoreInfluenceRow } from './HealthScoreInfluenceRow';
import { InfluenceIcon } from './InfluenceIcon';
import { firstMonths, formatMonth, monthAgo, secondMonths } from './months';

type Influence = Exclude<keyof HealthScoreInfluences, 'toMap' | 'toJson'>;

/** Labels for the back end's data points. */
const influences: readonly (readonly [string, Influence])[] = [
  ['Hip Size', 'waistCircumference'],
  ['Smoker', 'smoker'],
  ['Calories', 'calories'],
  ['Mental Health', 'mentalHealth'],
  ['Anxiety', 'anxiety'],
  ['Depression', 'depression'],
  ['Glucose', 'glucose'],
  ['Stress', 'stress'],
  ['Age', 'age'],
  ['Steps', 'steps'],
];

export function InfluenceCard() {
  /** Counts how often the card was opened or closed. Each time the values reload, so that they are never stale. */
  const [turns, setTurns] = useState(0);
  const isOpen = turns % 2 === 1;
  return (
    <Card>
      <Touchable label={null} aria-expanded={isOpen} onPress={() => setTurns(turns + 1)} style={styles.head}>
        <Text style={[xlargeText, boldText, { color: colour('main') }, styles.grows]}>
          What influences my Health Summary?
        </Text>
        <AppIcon name={isOpen ? 'up' : 'down'} color={colour('main')} />
      </Touchable>
      {turns > 0 && <Comparison isOpen={isOpen} turns={turns} />}
    </Card>
  );
}

function Comparison({ isOpen, turns }: { isOpen: boolean; turns: number }) {
  const [months] = useState(() => [firstMonths(), secondMonths()] as const);
  const [first, setFirst] = useState(() => monthAgo(0));
  const [second, setSecond] = useState(() => monthAgo(1));
  const [scores, tryAgain] = useLoaded(compareHealthScores, { first, second, turns });
  if (!isOpen) return null;
  return (
    <View style={[styles.content, { borderColor: colour('main') }]}>
      <View style={styles.months}>
        <ChoiceMenu title="First month" options={months[0]} value={first} onChoose={setFirst} />
        <ChoiceMenu title="Second month" options={months[1]} value={second} onChoose={setSecond} />
      </View>
      <HealthScoreInfluenceRow
        label="Data Point"
        firstIcon={<RiskLevel month={first} />}
        secondIcon={<RiskLevel month={second} />}
      />
      <ResultPlace>
        {typeof scores === 'string' ? (
          <ResultState
            state={scores}
            failure="Something went wrong and your Health Summary comparison could not be fetched at this moment"
            onRetry={tryAgain}
          />
        ) : (
          influences.map(([label, influence]) => (
            <HealthScoreInfluenceRow
              key={influence}
              label={label}
              firstIcon={<InfluenceIcon word={scores.firstMonth.dataPoints?.[influence] ?? null} />}
              secondIcon={<InfluenceIcon word={scores.secondMonth.dataPoints?.[influence] ?? null} />}
            />
          ))
        )}
      </ResultPlace>
    </View>
  );
}

const RiskLevel = ({ month }: { month: Day }) => (
  <Text style={[xMediumText, boldText, styles.centred]}>{`${formatMonth(month)}\nRisk Level`}</Text>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grows: { flex: 1 },
  content: { paddingTop: 15, borderTopWidth: 0.5 },
  centred: { textAlign: 'center' },
  months: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 10 },
});
