import Check from 'lucide-react-native/icons/check';
import { useEffect, useRef } from 'react';
import { type HostInstance, Modal, Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { boldText, getColor, largeText, xlargeText } from '../core/style';
import { getString } from '../core/Variables';
import { Text } from '../kit/Text';
import { Touchable } from '../kit/Touchable';
import { faded } from '../kit/theme/colour';
import { column } from '../kit/theme/layout';
import { moveFocus } from './arrowKeys';

interface Props {
  title: string;
  options: readonly string[];
  chosen: string;
  onChoose: (option: string) => void;
  onClose: () => void;
}

/** In a browser the keyboard begins at the chosen row. */
function useFocusOnRow(index: number) {
  const rows = useRef<HostInstance>(null);
  useEffect(() => {
    const { children } = (rows.current ?? {}) as Partial<HTMLElement>;
    if (Platform.OS === 'web') (children?.[index] as HTMLElement | undefined)?.focus();
  }, [index]);
  return rows;
}

/** A sheet from the foot of the screen with one row for each option. */
export function ChoiceSheet({ title, options, chosen, onChoose, onClose }: Props) {
  const insets = useSafeAreaInsets();
  const rows = useFocusOnRow(Math.max(options.indexOf(chosen), 0));
  return (
    <Modal transparent animationType="fade" onRequestClose={onClose} statusBarTranslucent aria-label={title}>
      <View style={[styles.screen, { backgroundColor: faded(getColor('App', 'color7'), 0.5) }]}>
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
  // From the foot upwards, so that the keyboard comes to the rows first and to the way out last.
  screen: { flex: 1, flexDirection: 'column-reverse' },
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
