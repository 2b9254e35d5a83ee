import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { StyleSheet, View } from 'react-native';
import type { Address } from '../../../clients/product/places/Address';
import { getColor, textStyleColor, xMediumText } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { Band } from '../../../kit/Band';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { listColumn } from '../../../kit/theme/layout';
import { choosePlace } from './searchPlace';

const KEY = 'LocationWidget';

interface Props {
  /** What the place is for. */
  label: string;
  /** From where is searched, as far as that is known. */
  place: Address | null;
  callback: (place: Address) => void;
}

/** The band of a search: says where it looks, and lets the member choose another place. */
export function LocationWidget({ label, place, callback }: Props) {
  const words = [xMediumText, textStyleColor(KEY, 'color5')];
  const choose = async () => {
    const chosen = await choosePlace();
    if (chosen) callback(chosen);
  };
  const area = place?.name ?? getString().setNewArea;
  return (
    <Band background={getColor(KEY, 'color1')} style={styles.band}>
      <View style={[listColumn, styles.bar]}>
        <Text style={[words, styles.label]}>{label}</Text>
        <Touchable
          label={`${label} ${area}`}
          onPress={() => void choose()}
          style={[styles.area, { borderColor: getColor(KEY, 'color5') }]}
        >
          <Text style={[words, styles.name]}>{area}</Text>
          <ChevronDown color={getColor(KEY, 'color5')} size={20} />
        </Touchable>
      </View>
    </Band>
  );
}

const styles = StyleSheet.create({
  band: { paddingTop: 5, paddingBottom: 20 },
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  label: { flexGrow: 1 },
  area: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '100%',
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 10,
  },
  name: { flexShrink: 1 },
});
