import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { boldText, colour } from '../../core/style';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { listStart } from '../../kit/theme/layout';

interface Props {
  names: readonly string[];
  active: string;
  onChoose: (name: string) => void;
}

/** The sections of a health record, as tabs. The active one scrolls into view. */
export function SectionTabs({ names, active, onChoose }: Props) {
  const row = useRef<ScrollViewInstance>(null);
  const places = useRef(new Map<string, number>());
  const reveal = useCallback(() => row.current?.scrollTo({ x: (places.current.get(active) ?? 0) - EDGE }), [active]);
  useEffect(reveal, [reveal]);
  return (
    <View style={[styles.bar, { backgroundColor: colour('page'), borderColor: colour('line') }]}>
      <ScrollView
        horizontal
        ref={row}
        showsHorizontalScrollIndicator={false}
        // The tabs start at the edge of the column, and may run past its end.
        contentContainerStyle={{ paddingLeft: listStart(useWindowDimensions().width) }}
      >
        <View role="tablist" style={styles.tabs}>
          {names.map((name) => {
            const isActive = name === active;
            return (
              <Touchable
                key={name}
                isRow
                role="tab"
                label={name}
                aria-selected={isActive}
                onPress={() => onChoose(name)}
                onLayout={({ nativeEvent }) => {
                  places.current.set(name, nativeEvent.layout.x);
                  if (isActive) reveal();
                }}
                style={[styles.tab, isActive && { borderColor: colour('main') }]}
              >
                <Text
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.3}
                  style={[isActive && boldText, { color: colour(isActive ? 'main' : 'hint') }]}
                >
                  {name}
                </Text>
              </Touchable>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}

/** How much of the previous tab stays visible. */
const EDGE = 40;

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1 },
  tabs: { flexDirection: 'row' },
  tab: {
    minHeight: 58,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderBottomWidth: 4,
    borderColor: 'transparent',
  },
});
