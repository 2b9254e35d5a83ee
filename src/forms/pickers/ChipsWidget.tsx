import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ItemModel } from '../../core/models/ItemModel';
import { boldText, getColor, textStyleColor } from '../../core/style';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { selectedState } from '../selectedState';

const KEY = 'ChipsWidget';

interface Props {
  items: readonly ItemModel[];
  /** For an owner that controls the selection. Otherwise the chips keep it themselves. */
  selected?: readonly string[];
  /** Receives the titles of the selected chips, in the order of the items. */
  onChanged: (titles: string[]) => void;
}

/** Chips that can each be selected. Items with the same title share one chip. */
export function ChipsWidget({ items, onChanged, ...held }: Props) {
  const [ownSelected, setSelected] = useState<readonly string[]>([]);
  const { selected = ownSelected } = held;
  const titles = [...new Set(items.map(({ title }) => title))];
  const flip = (flipped: string) => {
    const isOn = (title: string) => selected.includes(title) !== (title === flipped);
    const next = titles.filter(isOn);
    setSelected(next);
    onChanged(next);
  };
  return (
    <View style={styles.chips}>
      {titles.map((title) => {
        const isOn = selected.includes(title);
        const colour = getColor(KEY, 'color1');
        return (
          <Touchable
            key={title}
            label={title}
            {...selectedState(isOn)}
            onPress={() => flip(title)}
            style={[styles.chip, { backgroundColor: isOn ? colour : faded(colour, 0.1) }]}
          >
            <Text style={[isOn && boldText, textStyleColor(KEY, isOn ? 'color5' : 'color7')]}>{title}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: { maxWidth: '100%', justifyContent: 'center', paddingHorizontal: 18, paddingVertical: 10, borderRadius: 24 },
});
