import { StyleSheet, View } from 'react-native';
import { ClinicalTile, type Reading } from './ClinicalTile';
import { captureValue } from './captureValue';
import type { IndicationType } from './indicators';
import { useHasColumns } from './useHasColumns';

interface Props {
  /** Those of the summary; null where it has none. */
  indications: readonly (Reading & { name: string })[] | null;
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

/** The latest clinical values of the member, and the way to capture those that are missing. */
export function ClinicalBlockLayout({ indications, summaryCallback }: Props) {
  const hasColumns = useHasColumns();
  return (
    <View style={[styles.tiles, hasColumns && styles.beside]}>
      {columns.map((column) => (
        <View key={column[0]} style={[styles.tiles, hasColumns && styles.half]}>
          {column.map((type) => (
            <ClinicalTile
              key={type}
              of={type}
              reading={indications?.findLast(({ name }) => typeOf(name) === type)}
              onCapture={() => void captureValue(type, summaryCallback)}
            />
          ))}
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
