import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { StyleSheet, View } from 'react-native';
import { Address } from '../../../clients/product/places/Address';
import { Nav } from '../../../core/Nav';
import { getColor, textStyleColor, xMediumText } from '../../../core/style';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';

const KEY = 'LocationWidget';

interface Props {
  /** What the place is for. */
  label: string;
  /** The name of the place from which is searched. */
  area: string;
  callback: (place: Address) => void;
}

/** Stands on the app bar of a search, and lets the member choose another place. */
export function LocationWidget({ label, area, callback }: Props) {
  const words = [xMediumText, textStyleColor(KEY, 'color5')];
  const choose = async () => {
    const chosen = await Nav.push('/new-location');
    if (chosen instanceof Address) callback(chosen);
  };
  return (
    <View style={styles.bar}>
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
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 20, paddingBottom: 10 },
  label: { flex: 1 },
  area: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '65%',
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 10,
  },
  name: { flexShrink: 1 },
});
