import { useState } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { moveFocus } from '../../forms/arrowKeys';
import { ChoiceMarker, optionBox } from '../../forms/ChoiceMarker';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';

interface Props {
  /** The question, for screen readers. */
  label: string;
  options: readonly string[];
  /** The text and the box of the chosen option. */
  selectedStyle?: TextStyle;
  selectedDecoration?: ViewStyle;
  /** Receives the index of the chosen option. Without it the options are only shown. */
  callback?: (index: number) => void;
}

/** A few options in boxes, one of which can be chosen. Of options with the same text, the first is reported. */
export function RadioButtons({
  label,
  options,
  selectedStyle = { ...boldText, ...textStyleColor('RadioButtons', 'color5') },
  selectedDecoration = { backgroundColor: getColor('RadioButtons', 'accent2') },
  callback,
}: Props) {
  const [selected, setSelected] = useState(-1);
  const choose = (index: number) => {
    setSelected(index);
    callback?.(index);
  };
  return (
    <View role="radiogroup" aria-label={label} onKeyDown={moveFocus()} style={styles.options}>
      {options.map((option, index) => {
        const isChosen = option === options[selected];
        return (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: options have no names, and two may read the same
            key={index}
            role="radio"
            aria-checked={isChosen}
            label={option}
            onPress={callback && (() => choose(options.indexOf(option)))}
            style={[styles.option, isChosen && selectedDecoration]}
          >
            <ChoiceMarker isSelected={isChosen} />
            <Text style={[xlargeText, boldText, styles.text, isChosen && selectedStyle]}>{option}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { gap: 10 },
  option: optionBox,
  text: { flex: 1 },
});
