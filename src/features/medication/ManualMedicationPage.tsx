import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Medication } from '../../clients/legacy/Medication';
import { icons } from '../../core/icons';
import type { FormEntry } from '../../core/models/FormEntry';
import { type Asking, usePage } from '../../core/Nav';
import { boldText, colour, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { SearchPage } from '../../forms/pickers/SearchPage';
import { Card } from '../../kit/cards/Card';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { useLoaded } from '../../kit/Load';
import { RowColumns } from '../../kit/lists/RowColumns';
import { Text } from '../../kit/Text';
import { useDebounced } from '../../kit/useDebounced';
import { searchMedicationFromAPI } from './findMedicine';

const DEBOUNCE = 500;

const find = async (name: string): Promise<Medication[]> => (name ? searchMedicationFromAPI(name) : []);

export const MANUAL_MEDICINE = '/manual-medication' as Asking<Medication>;

interface Props {
  /** Without it the page closes with the medicine. */
  onChosen?: (medication: Medication) => void;
}

/** Searches for a medicine by name. The typed name can also be used as it is. */
export function ManualMedicationPage({ onChosen }: Props) {
  const { close } = usePage(MANUAL_MEDICINE);
  const choose = onChosen ?? close;
  const { manualMedicationCapture, medicationName, nameOfTheMedication } = getString();
  const [entry] = useState<FormEntry>({
    label: medicationName,
    name: 'medicationName',
    hint: nameOfTheMedication,
    type: 'text',
    textCapitalization: 'none',
  });
  const [typed, setTyped] = useState('');
  const wanted = useDebounced(typed, DEBOUNCE);
  const [answer] = useLoaded(find, wanted);
  // The last results stay until new ones arrive. Without a connection the typed name can still be added.
  const [found, setFound] = useState<readonly Medication[]>([]);
  if (typeof answer !== 'string' && answer !== found) setFound(answer);
  const asTyped = new Medication({ LongDescription: typed, ShortDescription: typed });
  return (
    <SearchPage
      autofocus
      title={manualMedicationCapture}
      entry={entry}
      filter={setTyped}
      items={found}
      keyOf={({ LongDescription }) => LongDescription}
      row={(medicine) => <Row medicine={medicine} onPress={() => choose(medicine)} />}
      header={typed ? <Row title={`Add ${typed}`} medicine={asTyped} onPress={() => choose(asTyped)} /> : undefined}
    />
  );
}

interface RowProps {
  medicine: Medication;
  title?: string;
  onPress: () => void;
}

function Row({ medicine: { LongDescription, Barcode }, title = LongDescription ?? '', onPress }: RowProps) {
  const color = colour('main');
  return (
    <Card onPress={onPress} style={styles.row}>
      <RowColumns
        start={<KeloIcon code={icons.pill} color={color} />}
        lines={
          <>
            <Text style={[xlargeText, boldText]}>{title}</Text>
            {Barcode && <Text>{Barcode}</Text>}
          </>
        }
        end={<Text style={[boldText, { color }]}>{getString().add.toUpperCase()}</Text>}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 10 } });
