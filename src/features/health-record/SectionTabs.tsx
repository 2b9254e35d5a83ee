import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { boldText, colour } from '../../core/style';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { listStart } from '../../kit/theme/layout';

interface Props<V> {
  all: readonly V[];
  active: V;
  /** Without it the tabs are called by their values. */
  labelOf?: (tab: V) => string;
  onChoose: (tab: V) => void;
}

/** The sections of a health record, as tabs. The active one scrolls into view. */
export function SectionTabs<V extends string>({ all, active, labelOf = String, onChoose }: Props<V>) {
  const row = useRef<ScrollViewInstance>(null);
  const places = useRef(new Map<V, number>());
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
          {all.map((tab) => {
            const isActive = tab === active;
            return (
              <Touchable
                key={tab}
                isRow
                role="tab"
                label={labelOf(tab)}
                aria-selected={isActive}
                onPress={() => onChoose(tab)}
                onLayout={({ nativeEvent }) => {
                  places.current.set(tab, nativeEvent.layout.x);
                  if (isActive) reveal();
                }}
                style={[styles.tab, isActive && { borderColor: colour('main') }]}
              >
                <Text
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.3}
                  style={[isActive && boldText, { color: colour(isActive ? 'main' : 'hint') }]}
                >
                  {labelOf(tab)}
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
