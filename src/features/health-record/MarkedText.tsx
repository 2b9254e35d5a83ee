import type { StyleProp, TextStyle } from 'react-native';
import { boldText } from '../../core/style';
import { Text } from '../../kit/Text';

interface Props {
  /** Words between stars are emphasised, as in "Share with my *doctor*". */
  text: string;
  style?: StyleProp<TextStyle>;
  marked?: StyleProp<TextStyle>;
}

export const MarkedText = ({ text, style, marked = boldText }: Props) => (
  <Text style={style}>
    {text.split('*').map((words, index) =>
      index % 2 === 0 ? (
        words
      ) : (
        <Text key={words} style={[style, marked]}>
          {words}
        </Text>
      ),
    )}
  </Text>
);
