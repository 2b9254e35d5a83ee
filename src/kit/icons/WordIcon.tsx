import type { LucideProps } from 'lucide-react-native';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTextScale } from '../../core/platform/textScale';

interface Props {
  icon: ComponentType<LucideProps>;
  color: string;
}

/** The height of a line at the default text size. */
const LINE = 21;

/** An icon beside words, as high as their first line. It grows with them, but leaves them most of the line. */
export function WordIcon({ icon: Icon, color }: Props) {
  const scale = useTextScale();
  return (
    <View style={[styles.line, { height: LINE * scale }]}>
      <Icon color={color} size={20 * Math.min(scale, 1.6)} />
    </View>
  );
}

const styles = StyleSheet.create({ line: { justifyContent: 'center' } });
