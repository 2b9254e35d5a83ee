import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { twoDigits } from '../../../core/days';
import { type Asking, usePage } from '../../../core/Nav';
import { getColor, textStyleColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { NumberPickerWidget } from '../../../forms/pickers/NumberPickerWidget';
import { PickerPage } from '../../../forms/pickers/PickerPage';
import { WhiteOutlineButton } from '../../../kit/buttons/WhiteOutlineButton';
import { Text } from '../../../kit/Text';

export const TIME = '/time' as Asking<string>;
const KEY = 'TimePicker';

interface Props {
  /** "08:30" */
  time?: string;
}

/** A page whose result is a time, or null if nothing was changed. Hours run from 1 to 24, as in stored times. */
export function TimePicker({ time }: Props) {
  const { close } = usePage(TIME);
  const [[hours = 0, minutes = 0], setParts] = useState(() => (time ?? '').split(':').map(Number));
  const [isChanged, setIsChanged] = useState(false);
  const change = (...parts: [number, number]) => {
    setParts(parts);
    setIsChanged(true);
  };
  const chosen = [hours, minutes].map(twoDigits).join(':');
  return (
    <PickerPage centred title={isChanged ? chosen : getString().setTime} background={getColor(KEY, 'color1')}>
      <View style={styles.time}>
        <NumberPickerWidget
          label="Hours"
          horizontal={false}
          initialValue={hours}
          min={1}
          max={24}
          formatter={twoDigits}
          callback={(next) => change(next, minutes)}
        />
        <Text style={[styles.colon, textStyleColor(KEY, 'color5')]}>:</Text>
        <NumberPickerWidget
          label="Minutes"
          horizontal={false}
          initialValue={minutes}
          max={59}
          formatter={twoDigits}
          callback={(next) => change(hours, next)}
        />
      </View>
      <WhiteOutlineButton label={getString().ok} onPress={() => close(isChanged ? chosen : null)} />
    </PickerPage>
  );
}

const styles = StyleSheet.create({
  time: { flexDirection: 'row', alignItems: 'center', marginBottom: 20 },
  colon: { fontSize: 30 },
});
