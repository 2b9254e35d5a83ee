import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { boldText, colour, getColor, greyBottomBorder, xlargeText } from '../../core/style';
import { SwitchMark } from '../../kit/drawings/SwitchMark';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import type { BlockProps } from './blocks';

interface Props extends BlockProps<boolean> {
  caption: string;
  initialValue?: boolean;
  /** Background and padding. */
  style?: StyleProp<ViewStyle>;
}

/** A switch with its text, such as a consent. The whole row can be tapped. */
export function SwitchItemWidget({ name, label, caption, initialValue = false, style, onChanged }: Props) {
  const [isOn, setIsOn] = useState(initialValue);
  const toggle = () => {
    setIsOn(!isOn);
    onChanged?.({ [name]: !isOn });
  };
  return (
    <View style={style}>
      {label && <Text style={[xlargeText, boldText, greyBottomBorder(), styles.label]}>{label}</Text>}
      <Touchable role="switch" aria-checked={isOn} label={caption} onPress={onChanged && toggle} style={styles.row}>
        <Text style={[xlargeText, !onChanged && { color: colour('hint') }, styles.caption]}>{caption}</Text>
        <View style={!onChanged && styles.disabled}>
          <SwitchMark isOn={isOn} color={getColor('SwitchItemWidget', 'color1')} />
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { paddingVertical: 10 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 15, paddingVertical: 10 },
  disabled: { opacity: 0.5 },
  caption: { flex: 1 },
});
