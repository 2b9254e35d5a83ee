import Settings2 from 'lucide-react-native/icons/settings-2';
import { StyleSheet, View } from 'react-native';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { SwitchMark } from '../drawings/SwitchMark';
import { followed, spoken } from '../spoken';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

interface Props {
  title: string;
  subtitle: string;
  /** The owner holds the value: a switch that was refused shows "off" again. */
  value: boolean;
  onChange?: (value: boolean) => void;
}

/** A setting that is on or off. */
export function ToggleSettingsListTile({ title, subtitle, value, onChange }: Props) {
  const color = getColor('ToggleSettingsListTile', 'color1');
  return (
    <Touchable
      role="switch"
      aria-checked={value}
      label={spoken(title, subtitle)}
      onPress={onChange && (() => onChange(!value))}
      style={styles.row}
    >
      <Settings2 color={color} />
      <View style={styles.texts}>
        <Text style={[xlargeText, boldText]}>{followed(title)}</Text>
        <Text style={textStyleColor('ToggleSettingsListTile', 'color8')}>{subtitle}</Text>
      </View>
      <SwitchMark isOn={value} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, minHeight: 64 },
  texts: { flex: 1 },
});
