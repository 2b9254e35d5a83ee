import { StyleSheet, View } from 'react-native';
import { boldText, colour } from '../core/style';
import { Rosette } from './drawings/Rosette';
import { Text } from './Text';
import { useIsLargeText } from './useIsLargeText';

interface Props {
  /** In the order in which they are reached. */
  stops: readonly string[];
  /** How many of them are reached. */
  reached: number;
  /** For a dark background. */
  onDark?: boolean;
  /** Set this inside a button, which a screen reader reads as one element. */
  isInButton?: boolean;
}

/** Shows how far something has come, like the tracking of a parcel. The last flower marks where it is. */
export function ProgressSteps({ stops, reached, onDark, isInButton }: Props) {
  const isLarge = useIsLargeText();
  const color = colour(onDark ? 'onDark' : 'main');
  const here = colour(onDark ? 'highlight' : 'main');
  return (
    <View
      accessible={!isInButton}
      role="img"
      aria-label={[...stops.slice(reached - 1, reached), `${reached} of ${stops.length}`].join(', ')}
      style={isLarge ? styles.stack : styles.track}
    >
      {stops.map((stop, index) => {
        const isReached = index < reached;
        const isLast = index === stops.length - 1;
        return (
          <View key={stop} aria-hidden style={isLarge ? styles.line : !isLast && styles.stop}>
            <View style={styles.way}>
              <View style={[styles.mark, isLarge && styles.below]}>
                {isReached ? (
                  <Rosette size={SIZE} color={index === reached - 1 ? here : color} />
                ) : (
                  <View style={[styles.dot, { borderColor: color }]} />
                )}
              </View>
              {!isLast && !isLarge && (
                <View style={[styles.path, { borderColor: color }, index >= reached - 1 && styles.ahead]} />
              )}
            </View>
            <Text style={[isReached && boldText, { color }]}>{stop}</Text>
          </View>
        );
      })}
    </View>
  );
}

const SIZE = 24;

const styles = StyleSheet.create({
  track: { alignSelf: 'stretch', flexDirection: 'row' },
  stack: { gap: 5 },
  stop: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  way: { flexDirection: 'row', alignItems: 'center' },
  mark: { height: SIZE, justifyContent: 'center' },
  below: { width: SIZE, alignItems: 'center' },
  dot: { width: 14, height: 14, borderWidth: 2, borderRadius: 7 },
  path: { flex: 1, marginHorizontal: 5, borderTopWidth: 2 },
  ahead: { borderStyle: 'dotted' },
});
