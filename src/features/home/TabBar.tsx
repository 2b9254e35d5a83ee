import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { boldText, colour, getColor, smallText } from '../../core/style';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { column } from '../../kit/theme/layout';
import type { HomeTab } from './navigationTabs';

interface Props {
  tabs: readonly HomeTab[];
  selected: number;
  onSelect: (index: number) => void;
}

/** The width of a label's letter, and the gap between two labels. */
const [LETTER, GAP] = [7.4, 12];

/** Enlarges the labels only as far as they stay apart: without gaps, five of them read as one sentence. */
function useMostEnlarged(tabs: readonly HomeTab[]): number {
  const letters = tabs.reduce((sum, { label }) => sum + label.length, 0);
  const room = useWindowDimensions().width - GAP * tabs.length;
  return Math.min(1.3, Math.max(1, room / (LETTER * letters)));
}

export function TabBar({ tabs, selected, onSelect }: Props) {
  const mostEnlarged = useMostEnlarged(tabs);
  return (
    <View
      role="navigation"
      style={[styles.bar, { borderColor: colour('line'), paddingBottom: useSafeAreaInsets().bottom }]}
    >
      <View role="tablist" style={[column, styles.tabs]}>
        {tabs.map(({ label, icon }, index) => {
          const isSelected = index === selected;
          const color = getColor('MainPageV2', isSelected ? 'color1' : 'color8');
          return (
            <Touchable
              key={label}
              role="tab"
              label={label}
              aria-selected={isSelected}
              onPress={() => onSelect(index)}
              style={styles.tab}
            >
              <KeloIcon code={icon} color={color} />
              <Text
                numberOfLines={1}
                maxFontSizeMultiplier={mostEnlarged}
                style={[smallText, isSelected && boldText, { color }]}
              >
                {label}
              </Text>
              <View style={[styles.dot, isSelected && { backgroundColor: color }]} />
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: '#FFFFFF', borderTopWidth: 1 },
  tabs: { flexDirection: 'row' },
  // A tab is as wide as its label, so that a long label gets the space that short ones leave.
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 66,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingTop: 6,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
