import { StyleSheet, View, type ViewStyle } from 'react-native';
import { boldText, colour, xMediumText } from '../../../core/style';
import { Text } from '../../../kit/Text';
import { pageGrey } from '../../../kit/theme/status';
import { useSize } from '../../../kit/useSize';

interface Props {
  /** The point that the bubble belongs to. */
  x: number;
  y: number;
  /** The width that the bubble must stay inside. */
  within: number;
  title?: string | null;
  children?: string;
}

/** Shows the text of a value above its place in a graph. */
export function Bubble({ x, y, within, title, children }: Props) {
  const [{ width, height }, size] = useSize();
  const [before, after] = [x - width / 2, within - x - width / 2];
  // Positioned from the nearer side, the bubble can use all the width that it needs.
  const side: ViewStyle = before < after ? { left: Math.max(before, 0) } : { right: Math.max(after, 0) };
  return (
    <View {...size} style={[styles.bubble, width > 0 && side, { top: Math.max(y - height - 8, -10) }]}>
      <Text style={[xMediumText, { color: colour('hint') }]}>{title}</Text>
      <Text style={[xMediumText, boldText, { color: colour('main') }]}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    maxWidth: 200,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 6,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: pageGrey,
    boxShadow: '0 1px 6px #0C1E4A33',
  },
});
