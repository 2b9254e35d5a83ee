import Phone from 'lucide-react-native/icons/phone';
import { StyleSheet, View } from 'react-native';
import { boldText, colour, largeText, xlargeText } from '../../../core/style';
import { IconTile } from '../../../kit/icons/IconTile';
import { KeloIcon } from '../../../kit/icons/KeloIcon';
import { RowColumns } from '../../../kit/lists/RowColumns';
import { RowFrame } from '../../../kit/lists/RowFrame';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { listColumn } from '../../../kit/theme/layout';
import { status } from '../../../kit/theme/status';

interface Props {
  icon: number;
  name: string;
  number: string | null;
  onPress: () => void;
}

/** A tap dials the number. */
export const CallRow = ({ icon, name, number, onPress }: Props) => (
  <RowFrame onPress={onPress}>
    <RowColumns
      start={<IconTile icon={icon} />}
      lines={
        <>
          <Text style={[xlargeText, boldText]}>{name}</Text>
          <Text style={[xlargeText, boldText, { color: colour('main') }]}>{number}</Text>
        </>
      }
      mark={<Phone color={colour('main')} size={24} />}
    />
  </RowFrame>
);

/** The most important number, in a large red card. */
export function FirstCall({ icon, name, number, onPress }: Props) {
  const color = colour('onDark');
  return (
    <View style={[listColumn, styles.place]}>
      <Touchable label={null} onPress={onPress} ripple={color} style={styles.card}>
        <RowColumns
          start={<KeloIcon code={icon} color={color} size={28} />}
          lines={
            <>
              <Text style={[xlargeText, boldText, { color }]}>{name}</Text>
              {/* Limited, so that the number stays on one line with large text. */}
              <Text maxFontSizeMultiplier={1.5} style={[largeText, boldText, { color }]}>
                {number}
              </Text>
            </>
          }
          mark={<Phone color={color} size={28} />}
        />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: 20, paddingBottom: 10 },
  card: { minHeight: 72, justifyContent: 'center', padding: 15, borderRadius: 14, backgroundColor: status.error.text },
});
