import Check from 'lucide-react-native/icons/check';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { boldText, getColor, largeText, xlargeText } from '../core/style';
import { getString } from '../core/Variables';
import { Overlay } from '../kit/Overlay';
import { Text } from '../kit/Text';
import { Touchable } from '../kit/Touchable';
import { column } from '../kit/theme/layout';
import { moveFocus } from './arrowKeys';
import { chosenState } from './chosenState';
import { useFocusOnChild } from './focus';

interface Props {
  title: string;
  options: readonly string[];
  chosen: string;
  onChoose: (option: string) => void;
  onClose: () => void;
}

/** A sheet from the foot of the screen with one row for each option. */
export function ChoiceSheet({ title, options, chosen, onChoose, onClose }: Props) {
  const insets = useSafeAreaInsets();
  const rows = useFocusOnChild(Math.max(options.indexOf(chosen), 0));
  return (
    <Overlay label={title} onDismiss={onClose} style={styles.fromFoot}>
      <View style={[column(), styles.sheet, { backgroundColor: getColor('App', 'color5') }]}>
        <View style={[styles.grabBar, { backgroundColor: getColor('App', 'color6') }]} />
        <Text heading={2} style={[largeText, boldText, styles.title]}>
          {title}
        </Text>
        <ScrollView contentContainerStyle={{ paddingBottom: insets.bottom + 10 }}>
          <View ref={rows} onKeyDown={moveFocus()}>
            {options.map((option) => (
              <Row key={option} option={option} isChosen={option === chosen} onPress={() => onChoose(option)} />
            ))}
          </View>
        </ScrollView>
      </View>
      <Pressable role="button" aria-label={getString().cancel} onPress={onClose} style={styles.outside} />
    </Overlay>
  );
}

function Row({ option, isChosen, onPress }: { option: string; isChosen: boolean; onPress: () => void }) {
  return (
    <Touchable label={option} onPress={onPress} {...chosenState(isChosen)} style={styles.row}>
      <Text style={[xlargeText, isChosen && boldText, styles.grows]}>{option}</Text>
      {isChosen && <Check color={getColor('App', 'color1')} size={24} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // From the foot upwards, so that the keyboard comes to the rows first and to the way out last.
  fromFoot: { flexDirection: 'column-reverse' },
  outside: { flex: 1 },
  sheet: {
    maxHeight: '90%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 8px 30px #0C1E4A33',
  },
  grabBar: { width: 40, height: 5, borderRadius: 3, marginTop: 10, alignSelf: 'center' },
  title: { marginHorizontal: 20, marginVertical: 15 },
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
