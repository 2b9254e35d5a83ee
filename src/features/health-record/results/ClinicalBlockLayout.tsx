import { StyleSheet, View } from 'react-native';
import { ClinicalTile, type Reading } from './ClinicalTile';
import { captureValue } from './captureValue';
import { type IndicationType, indicators } from './indicators';
import { useHasColumns } from './useHasColumns';

type Named = Reading & { name: string };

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
const isIndicator = ({ name }: Named): boolean =>
  /bmi|cholesterol|glucose|pressure/i.test(name) && !/[hl]dl|triglyceride|ratio|systolic|diastolic/i.test(name);

/** The readings of an indicator, one for each name: a later "Random Glucose" must not hide a "Fasting Glucose". */
function readingsOf(type: IndicationType, indications: readonly Named[]): Named[] {
  const own = indications.filter(({ name, point }) => point !== null && typeOf(name) === type);
  return [...new Map(own.map((reading) => [reading.name, reading])).values()];
}

/** The latest clinical values. A missing one has a button to capture it. */
export function ClinicalBlockLayout({ indications }: { indications: readonly Named[] }) {
  const hasColumns = useHasColumns();
  const tilesOf = (type: IndicationType) => {
    const tile = { of: type, title: indicators[type].title, onCapture: () => void captureValue(type) };
    const readings = readingsOf(type, indications);
    if (readings.length === 0) return <ClinicalTile key={type} {...tile} />;
    const [only, another] = readings.filter(isIndicator);
    return readings.map((reading) => (
      <ClinicalTile
        key={reading.name}
        {...tile}
        title={reading === only && !another ? tile.title : reading.name}
        reading={reading}
        isJudged={isIndicator(reading)}
      />
    ));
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
