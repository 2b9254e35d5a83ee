import { type KeyDownEvent, Platform, StyleSheet, View } from 'react-native';
import { boldText, xlargeText } from '../../core/style';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { moveFocus } from '../arrowKeys';
import { useFocusOnChild } from '../focus';
import { selectedState } from '../selectedState';

interface Tile {
  text: string;
  /** For screen readers, if the text is too short. */
  label?: string;
  isDisabled?: boolean;
}

export interface TileLook {
  shape: 'square' | 'disc' | 'pill';
  text: string;
  disabled: string;
  chosen: string;
  chosenText: string;
  line?: string;
}

interface Props {
  tiles: readonly Tile[];
  columns: number;
  /** Empty cells before the first tile. */
  blanks?: number;
  /** Index of the chosen tile, -1 for none. */
  chosen: number;
  onPress: (index: number) => void;
  /** In a browser, focuses the chosen tile, or the first. */
  takesFocus?: boolean;
  onKeyDown?: (event: KeyDownEvent) => void;
  look: TileLook;
}

/** The largest text scale. Beyond it, a small phone would cut years to "20…" and run the days together. */
const mostEnlarged = { square: 1.6, disc: 1.7, pill: undefined };

/** Years, months or days to choose from. The Tab key stops at only one of them; the arrow keys reach the others. */
export function Tiles({ tiles, columns, blanks = 0, chosen, onPress, takesFocus, onKeyDown, look }: Props) {
  const start = chosen >= 0 ? chosen : tiles.findIndex(({ isDisabled }) => !isDisabled);
  const grid = useFocusOnChild(takesFocus ? blanks + start : null, tiles[start]?.label);

  const place = { width: `${100 / columns}%` } as const;
  return (
    <View
      ref={grid}
      onKeyDown={onKeyDown ?? moveFocus(columns)}
      style={[styles.grid, look.shape === 'square' && styles.squares]}
    >
      {Array.from({ length: blanks }, (_, blank) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
        <View key={`blank ${blank}`} style={place} />
      ))}
      {tiles.map(({ text, label = text, isDisabled }, index) => {
        const isChosen = index === chosen;
        return (
          <Touchable
            key={label}
            label={label}
            {...selectedState(isChosen)}
            disabled={isDisabled}
            tabIndex={Platform.OS === 'web' && index !== start ? -1 : 0}
            onPress={() => onPress(index)}
            style={[styles.place, place]}
          >
            <View
              style={[
                styles[look.shape],
                { borderColor: look.line },
                isChosen && { backgroundColor: look.chosen, borderColor: look.chosen },
              ]}
            >
              <Text
                numberOfLines={1}
                maxFontSizeMultiplier={mostEnlarged[look.shape]}
                style={[
                  look.shape === 'square' && xlargeText,
                  isChosen && boldText,
                  { color: isChosen ? look.chosenText : isDisabled ? look.disabled : look.text },
                ]}
              >
                {text}
              </Text>
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

const middle = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  // Aligns the outer squares with the edges of the page.
  squares: { marginHorizontal: -5 },
  place: { ...middle, minWidth: 0, borderRadius: 14 },
  square: { ...middle, alignSelf: 'stretch', aspectRatio: 1.2, margin: 5, borderWidth: 1, borderRadius: 14 },
  disc: { ...middle, width: '100%', maxWidth: 42, aspectRatio: 1, borderRadius: 21 },
  pill: { ...middle, minHeight: 42, paddingHorizontal: 15, borderRadius: 100 },
});
