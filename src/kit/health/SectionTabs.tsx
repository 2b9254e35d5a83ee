import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { boldText, getColor, textStyleColor } from '../../core/style';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

interface Props {
  names: readonly string[];
  active: string;
  onChoose: (name: string) => void;
}

/** The parts of a health record side by side. The active one comes into sight by itself. */
export function SectionTabs({ names, active, onChoose }: Props) {
  const row = useRef<ScrollViewInstance>(null);
  const places = useRef(new Map<string, number>());
  const reveal = useCallback(() => row.current?.scrollTo({ x: (places.current.get(active) ?? 0) - EDGE }), [active]);
  useEffect(reveal, [reveal]);
  return (
    <View style={{ backgroundColor: getColor('App', 'color5') }}>
      <ScrollView horizontal ref={row} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.wide}>
        <View role="tablist" style={[styles.tabs, { borderColor: getColor('App', 'color6') }]}>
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
                style={[styles.tab, isActive && { borderColor: getColor('App', 'color1') }]}
              >
                <Text
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.3}
                  style={[isActive && boldText, textStyleColor('App', isActive ? 'color1' : 'color8')]}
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

/** So much of the tab before the active one stays in sight. */
const EDGE = 40;

const styles = StyleSheet.create({
  wide: { flexGrow: 1 },
  tabs: { flexGrow: 1, flexDirection: 'row', borderBottomWidth: 1 },
  tab: {
    minHeight: 58,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderBottomWidth: 4,
    borderColor: 'transparent',
  },
});
