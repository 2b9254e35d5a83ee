import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';
import { boldText, colour, xlargeText } from '../core/style';
import { Sheet } from '../kit/Sheet';
import { Text } from '../kit/Text';
import { Touchable } from '../kit/Touchable';
import { moveFocus } from './arrowKeys';
import { useFocusOnChild } from './focus';
import { selectedState } from './selectedState';

interface Props {
  title: string;
  options: readonly string[];
  chosen: string;
  onChoose: (option: string) => void;
  onClose: () => void;
}

export function ChoiceSheet({ title, options, chosen, onChoose, onClose }: Props) {
  const rows = useFocusOnChild(Math.max(options.indexOf(chosen), 0));
  return (
    <Sheet title={title} onClose={onClose}>
      <View ref={rows} onKeyDown={moveFocus()}>
        {options.map((option) => (
          <Row key={option} option={option} isChosen={option === chosen} onPress={() => onChoose(option)} />
        ))}
      </View>
    </Sheet>
  );
}

function Row({ option, isChosen, onPress }: { option: string; isChosen: boolean; onPress: () => void }) {
  return (
    <Touchable isRow label={option} onPress={onPress} {...selectedState(isChosen)} style={styles.row}>
      <Text style={[xlargeText, isChosen && boldText, styles.grows]}>{option}</Text>
      {isChosen && <Check color={colour('main')} size={24} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 10,
    paddingHorizontal: 10,
    paddingVertical: 10,
    borderRadius: 10,
  },
  grows: { flex: 1 },
});
