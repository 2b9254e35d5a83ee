import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { boldText, colour } from '../../core/style';
import { ChoiceSheet } from '../../forms/ChoiceSheet';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { AppIcon } from './AppIcon';

interface Props<V extends string> {
  title: string;
  /** Pairs of a value and its label, in the order of the menu. */
  options: readonly (readonly [V, string])[];
  value: V;
  onChoose: (value: V) => void;
  onOpen?: () => void;
}

export function ChoiceMenu<V extends string>({ title, options, value, onChoose, onOpen }: Props<V>) {
  const [isOpen, setIsOpen] = useState(false);
  const color = colour('main');
  const chosen = options.find(([each]) => each === value)?.[1] ?? '';
  const open = () => {
    onOpen?.();
    setIsOpen(true);
  };
  const choose = (option: string) => {
    setIsOpen(false);
    const found = options.find(([, name]) => name === option);
    if (found) onChoose(found[0]);
  };
  return (
    <>
      <Touchable
        label={`${title}: ${chosen}`}
        aria-haspopup="dialog"
        onPress={open}
        style={[styles.menu, { backgroundColor: faded(color, 0.07) }]}
      >
        <Text style={[boldText, styles.chosen, { color }]}>{chosen}</Text>
        <AppIcon name="down" color={color} size={20} />
      </Touchable>
      {isOpen && (
        <ChoiceSheet
          title={title}
          options={options.map(([, name]) => name)}
          chosen={chosen}
          onChoose={choose}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  menu: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 15, borderRadius: 24 },
  chosen: { flexShrink: 1 },
});
