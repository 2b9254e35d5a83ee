import { StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native';
import { Constants } from '../core/Constants';
import { getColor } from '../core/style';
import { Text } from './Text';

interface Props {
  lines?: Readonly<Record<string, { text: string; style?: TextStyle }>>;
  radius: number;
}

/** A coloured box with centred lines, at the top of a page. */
export function HeaderWidget({ lines, radius }: Props) {
  const { height } = useWindowDimensions();
  if (!lines) return null;
  const box = { minHeight: height * 0.2, borderRadius: radius, backgroundColor: getColor('HeaderWidget', 'color1') };
  return (
    <View style={[styles.box, box]}>
      <View style={{ width: Constants.maxWidth * 0.75, maxWidth: '100%' }}>
        {Object.entries(lines).map(([name, { text, style }]) => (
          <Text key={name} style={[styles.line, style]}>
            {text}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  line: { margin: 5, textAlign: 'center' },
});
