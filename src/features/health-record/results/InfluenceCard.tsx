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
  const [isOpen, setOpen] = useState(false);
  const [months, setMonths] = useState(() => ({ first: monthAgo(0), second: monthAgo(1) }));
  return (
    <Card>
      <Touchable label={null} aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <Text style={[xlargeText, boldText, { color: colour('main') }, styles.grows]}>
          What influences my Health Summary?
        </Text>
        <AppIcon name={isOpen ? 'up' : 'down'} color={colour('main')} />
      </Touchable>
      {isOpen && <Comparison months={months} onChoose={setMonths} />}
    </Card>
  );
}

interface Months {
  first: Day;
  second: Day;
}

function Comparison({ months, onChoose }: { months: Months; onChoose: (months: Months) => void }) {
  const { first, second } = months;
  const [scores, tryAgain] = useLoaded(compareHealthScores, months);
  return (
    <View style={[styles.content, { borderColor: colour('main') }]}>
      <View style={styles.months}>
        <ChoiceMenu
          title="First month"
          options={firstMonths()}
          value={first}
          onChoose={(next) => onChoose({ first: next, second })}
        />
        <ChoiceMenu
          title="Second month"
          options={secondMonths()}
          value={second}
          onChoose={(next) => onChoose({ first, second: next })}
        />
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
