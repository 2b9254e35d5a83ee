import { StyleSheet, View } from 'react-native';
import { boldText, getColor, textStyleColor } from '../../core/style';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { moveFocus } from '../arrowKeys';

const KEY = 'DateSelector';

interface Props {
  titles: readonly string[];
  open: number;
  onOpen: (index: number) => void;
}

/** The tabs of a choice in several steps. */
export function StepTabs({ titles, open, onOpen }: Props) {
  return (
    <View role="tablist" onKeyDown={moveFocus()} style={[styles.tabs, { borderColor: getColor(KEY, 'color6') }]}>
      {titles.map((title, index) => {
        const isOpen = index === open;
        return (
          <Touchable
            key={title}
            role="tab"
            aria-selected={isOpen}
            label={title}
            onPress={() => onOpen(index)}
            style={[styles.tab, isOpen && { borderColor: getColor(KEY, 'color1') }]}
          >
            <Text
              maxFontSizeMultiplier={1.3}
              style={[isOpen && boldText, textStyleColor(KEY, isOpen ? 'color1' : 'color8')]}
            >
              {title}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', borderBottomWidth: 1 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 3, borderColor: 'transparent' },
});
