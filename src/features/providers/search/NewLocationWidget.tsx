import MapPin from 'lucide-react-native/icons/map-pin';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Address } from '../../../clients/product/places/Address';
import { logPath } from '../../../core/log/usageLog';
import type { FormEntry } from '../../../core/models/FormEntry';
import { usePage } from '../../../core/Nav';
import { getColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { CustomForm } from '../../../forms/CustomForm';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Page } from '../../../kit/Page';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { listColumn } from '../../../kit/theme/layout';
import { useDebounced } from '../../../kit/useDebounced';
import { LocationSearchWidget } from './LocationSearchWidget';

const KEY = 'NewLocationWidget';
const DEBOUNCE = 1_000;
const suburb: FormEntry = { label: 'Type in a suburb', name: 'text', hint: '', type: 'text' };

/** Closes with the chosen place. */
export function NewLocationWidget() {
  const [typed, setTyped] = useState('');
  const wanted = useDebounced(typed, DEBOUNCE);
  const { close } = usePage<Address>();
  const { setNewArea } = getString();
  const choose = (place: Address | null) => (place ? close(place) : void AlertPage.showFailure());
  useEffect(() => void logPath('/new-location'), []);
  return (
    <Page flush scrolls={false} appBar={<AppBarWidget title={setNewArea} backgroundColor={getColor(KEY, 'color1')} />}>
      <View style={[listColumn, styles.panel, { backgroundColor: getColor(KEY, 'color5') }]}>
        <MapPin color={getColor(KEY, 'color1')} size={24} style={styles.icon} />
        <View style={styles.field}>
          <CustomForm
            fields={[suburb]}
            fieldSpacing={0}
            validationEnabled={false}
            callback={() => {}}
            onDataChanged={({ text = '' }) => setTyped(text)}
          />
        </View>
      </View>
      <LocationSearchWidget text={wanted} callback={choose} />
    </Page>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'flex-end', gap: 10, padding: 20 },
  icon: { marginBottom: 15 },
  field: { flex: 1 },
});
