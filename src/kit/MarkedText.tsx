import type { StyleProp, TextStyle } from 'react-native';
import { boldText } from '../core/style';
import { Text } from './Text';

interface Props {
  /** "Share with my *doctor*": what stands between stars counts most. */
  text: string;
  style?: StyleProp<TextStyle>;
  marked?: StyleProp<TextStyle>;
  heading?: 1 | 2;
}

/** A sentence of which some words stand out. */
export const MarkedText = ({ text, style, marked = boldText, heading }: Props) => (
  <Text style={style} heading={heading}>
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
