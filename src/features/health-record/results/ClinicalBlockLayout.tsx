import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SummaryIndication } from '../../../clients/health-record/summary/SummaryIndication';
import { type ClinicalReading, ClinicalTile, EmptyTile } from './ClinicalTile';
import { captureValue } from './captureValue';
import { type IndicationType, indicators } from './indicators';
import { useHasColumns } from './useHasColumns';

type Indication = Omit<SummaryIndication, 'toMap' | 'toJson'>;

const columns = [
  ['bmi', 'cholesterol'],
  ['bloodpressure', 'glucose'],
] as const;

/** "blood" comes last, because "Blood glucose" is not a blood pressure. */
const words: readonly (readonly [string, IndicationType])[] = [
  ['bmi', 'bmi'],
  ['cholesterol', 'cholesterol'],
  ['glucose', 'glucose'],
  ['blood', 'bloodpressure'],
];

const typeOf = (name: string): IndicationType | undefined =>
  words.find(([word]) => name.toLowerCase().includes(word))?.[1];

/**
 * False for partial and other values, such as "LDL Cholesterol" or "Blood oxygen": the indicator's scale does not fit
 * them. An indicator's name may say more, as in "Body Mass Index (BMI)".
 */
const isIndicator = ({ name }: ClinicalReading): boolean =>
  /bmi|cholesterol|glucose|pressure/i.test(name) && !/[hl]dl|triglyceride|ratio|systolic|diastolic/i.test(name);

/** The readings of an indicator, one for each name: a later "Random Glucose" must not hide a "Fasting Glucose". */
function readingsOf(type: IndicationType, indications: readonly Indication[]): ClinicalReading[] {
  const own = indications.flatMap(({ point, ...reading }) =>
    point !== null && typeOf(reading.name) === type ? { ...reading, point } : [],
  );
  return [...new Map(own.map((reading) => [reading.name, reading])).values()];
}

/** The latest clinical values. A missing one has a button to capture it. */
export function ClinicalBlockLayout({ indications }: { indications: readonly Indication[] }) {
  const hasColumns = useHasColumns();
  const tilesOf = (type: IndicationType) => {
    const readings = readingsOf(type, indications);
    const [only, another] = readings.filter(isIndicator);
    // A blood pressure may come as its two numbers.
    const isCaptured = only || readings.some(({ name }) => /systolic/i.test(name));
    return (
      <Fragment key={type}>
        {!isCaptured && <EmptyTile of={type} onCapture={() => void captureValue(type)} />}
        {readings.map((reading) => (
          <ClinicalTile
            key={reading.name}
            of={type}
            title={reading === only && !another ? indicators[type].title : reading.name}
            reading={reading}
            isJudged={isIndicator(reading)}
          />
        ))}
      </Fragment>
    );
  };
  return (
    <View style={[styles.tiles, hasColumns && styles.beside]}>
      {columns.map((column) => (
        <View key={column[0]} style={[styles.tiles, hasColumns && styles.half]}>
          {column.map(tilesOf)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: 12 },
  beside: { flexDirection: 'row' },
  half: { flex: 1 },
});
