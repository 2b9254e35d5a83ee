import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import { type KeyDownEvent, Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { boldText, getColor, largeText, xlargeText } from '../core/style';
import { getString } from '../core/Variables';
import { IconButton } from '../kit/IconButton';
import { Text } from '../kit/Text';
import { Touchable } from '../kit/Touchable';
import { faded } from '../kit/theme/colour';
import { column } from '../kit/theme/layout';

interface Props {
  title: string;
  options: readonly string[];
  chosen: string;
  onChoose: (option: string) => void;
  onClose: () => void;
}

/** The arrow keys go from row to row, as in any list of a browser. */
function moveFocus(event: KeyDownEvent): void {
  const row = event.target as unknown as Partial<HTMLElement>;
  const { key } = event.nativeEvent;
  if (key !== 'ArrowDown' && key !== 'ArrowUp') return;
  event.preventDefault();
  const next = key === 'ArrowDown' ? row.nextElementSibling : row.previousElementSibling;
  (next as HTMLElement | null | undefined)?.focus();
}

/** A sheet from the foot of the screen with one row for each option. */
export function ChoiceSheet({ title, options, chosen, onChoose, onClose }: Props) {
  const insets = useSafeAreaInsets();
  return (
    <Modal transparent animationType="fade" onRequestClose={onClose} statusBarTranslucent aria-label={title}>
      <View style={[styles.screen, { backgroundColor: faded(getColor('App', 'color7'), 0.5) }]}>
        <Pressable aria-hidden tabIndex={-1} onPress={onClose} style={StyleSheet.absoluteFill} />
        <View style={[column(), styles.sheet, { backgroundColor: getColor('App', 'color5') }]}>
          <View style={[styles.grabBar, { backgroundColor: getColor('App', 'color6') }]} />
          <View style={styles.header}>
            <Text heading={2} style={[largeText, boldText, styles.grows]}>
              {title}
            </Text>
            <IconButton icon={X} label={getString().cancel} onPress={onClose} />
          </View>
          <ScrollView contentContainerStyle={{ paddingBottom: insets.bottom + 10 }}>
            <View onKeyDown={moveFocus}>
              {options.map((option) => (
                <Row key={option} option={option} isChosen={option === chosen} onPress={() => onChoose(option)} />
              ))}
            </View>
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

function Row({ option, isChosen, onPress }: { option: string; isChosen: boolean; onPress: () => void }) {
  return (
    <Touchable
      label={option}
      onPress={onPress}
      aria-pressed={isChosen}
      accessibilityState={{ selected: isChosen }}
      style={styles.row}
    >
      <Text style={[xlargeText, isChosen && boldText, styles.grows]}>{option}</Text>
      {isChosen && <Check color={getColor('App', 'color1')} size={24} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    maxHeight: '90%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 8px 30px #0C1E4A33',
  },
  grabBar: { width: 40, height: 5, borderRadius: 3, marginTop: 10, alignSelf: 'center' },
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 20, paddingRight: 10, paddingVertical: 5 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 20,
    paddingVertical: 10,
  },
  grows: { flex: 1 },
});
