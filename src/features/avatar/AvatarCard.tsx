import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTextScale } from '../../core/platform/textScale';
import { boldText, colour } from '../../core/style';
import { Card } from '../../kit/cards/Card';
import { Rosette } from '../../kit/drawings/Rosette';
import { RowChevron } from '../../kit/lists/RowChevron';
import { Text } from '../../kit/Text';
import { faded } from '../../kit/theme/colour';
import { useIsLargeText } from '../../kit/useIsLargeText';

/** The visible height of the figure: down to the chest. */
const BUST = 116;
/** The most lines beside the figure, and below it, where they are longer. */
const [BESIDE, BELOW] = [4, 3];
const LINE = 21;

interface Props {
  /** Drawn in front of the flower. */
  figure?: ReactNode;
  words?: string;
  /** The link's text. Without it the card shows an arrow. */
  way?: string;
  onPress?: () => void;
}

/** The avatar on other pages. Its height never changes, so that the content below doesn't jump when it loads. */
export function AvatarCard({ figure, words, way, onPress }: Props) {
  // With large text the words go below the figure.
  const isLarge = useIsLargeText();
  const lines = isLarge ? BELOW : BESIDE;
  const room = lines * LINE * useTextScale() + 30;
  const height = isLarge ? BUST + room : Math.max(BUST, room);
  return (
    <Card onPress={onPress} style={[styles.card, isLarge && styles.stacked, { height }]}>
      <View style={styles.window}>
        <View style={styles.flower}>
          <Rosette size={150} color={faded(colour('main'), 0.07)} petalColor={faded(colour('highlight'), 0.35)} />
        </View>
        {figure}
      </View>
      <View style={isLarge ? styles.below : styles.beside}>
        {words && (
          <Text aria-live={way ? 'polite' : undefined} numberOfLines={way ? lines - 1 : lines}>
            {words}
          </Text>
        )}
        {way && <Text style={[boldText, { color: colour('main') }]}>{way}</Text>}
      </View>
      {onPress && !way && !isLarge && <RowChevron />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 0, paddingRight: 15, overflow: 'hidden' },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 0 },
  // Wide enough for the waving hand.
  window: { width: 130, height: BUST, alignItems: 'flex-end', paddingTop: 5, overflow: 'hidden' },
  flower: { position: 'absolute', left: -23, top: -17 },
  beside: { flex: 1 },
  below: { paddingHorizontal: 15, paddingTop: 10 },
});
