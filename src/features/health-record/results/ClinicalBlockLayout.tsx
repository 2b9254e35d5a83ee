import { StyleSheet, View } from 'react-native';
import { ClinicalTile, type Reading } from './ClinicalTile';
import { captureValue } from './captureValue';
import type { IndicationType } from './indicators';
import { useHasColumns } from './useHasColumns';

type Named = Reading & { name: string };

interface Props {
  /** Those of the summary. */
  indications: readonly Named[];
  /** Reads the summary anew, once a value was captured. */
  summaryCallback: () => void;
}

const columns = [
  ['bmi', 'cholesterol'],
  ['bloodpressure', 'glucose'],
] as const;

/** "Blood glucose" is no blood pressure, so that word is looked for last. */
const words: readonly (readonly [string, IndicationType])[] = [
  ['bmi', 'bmi'],
  ['cholesterol', 'cholesterol'],
  ['glucose', 'glucose'],
  ['blood', 'bloodpressure'],
];

const typeOf = (name: string): IndicationType | undefined =>
  words.find(([word]) => name.toLowerCase().includes(word))?.[1];

/** An LDL cholesterol is no cholesterol, and the lower number alone no blood pressure. */
const isIndicator = (name: string): boolean =>
  /^((total|blood) )*(bmi|cholesterol|glucose|pressure)$/i.test(name.trim());

/** What was measured of an indicator, each under its own name; of one name the last. */
function readingsOf(type: IndicationType, indications: readonly Named[]): [name: string | undefined, Named][] {
  const own = indications.filter(({ name, point }) => point !== null && typeOf(name) === type);
  return [...new Map(own.map((reading) => [isIndicator(reading.name) ? undefined : reading.name, reading]))];
}

/** The latest clinical values of the member, and the way to capture those that are missing. */
export function ClinicalBlockLayout({ indications, summaryCallback }: Props) {
  const hasColumns = useHasColumns();
  const tilesOf = (type: IndicationType) => {
    const tile = { of: type, onCapture: () => void captureValue(type, summaryCallback) };
    const readings = readingsOf(type, indications);
    if (readings.length === 0) return <ClinicalTile key={type} {...tile} />;
    return readings.map(([name, reading]) => (
      <ClinicalTile key={name ?? type} {...tile} name={name} reading={reading} />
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
