import type { StyleProp, TextStyle } from 'react-native';
import { Text } from './Text';

interface Props {
  amount: string;
  style?: StyleProp<TextStyle>;
}

/** A digit that ends a group of thousands. Behind the point there are none. */
const ENDS = /(?<!\.\d*)(\d)(?=(?:\d{3})+(?!\d))/;

/** An amount as it came: "237454 rand". A little room between its thousands is there for the eye alone. */
export const AmountText = ({ amount, style }: Props) => (
  <Text style={[style, { fontVariant: ['tabular-nums'] }]}>
    {amount.split(ENDS).map((part, index) =>
      index % 2 === 0 ? (
        part
      ) : (
        // biome-ignore lint/suspicious/noArrayIndexKey: a digit has no other name than its place
        <Text key={index} style={[style, { fontVariant: ['tabular-nums'], letterSpacing: 4 }]}>
          {part}
        </Text>
      ),
    )}
  </Text>
);
