import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Day, partsOf, weekdayName, within } from '../../core/days';
import { boldText, dialogTheme, largeText, xMediumText } from '../../core/style';
import { getString } from '../../core/Variables';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { Calendar } from './Calendar';
import { DialogFrame } from './DialogFrame';
import { monthName } from './monthName';

interface Props {
  title?: string;
  /** The day chosen at first. */
  date: Day;
  first: Day;
  last: Day;
  /** Receives the chosen day, or null if the dialog is dismissed. */
  onClose: (day: Day | null) => void;
}

/** A calendar in a dialog. Render it only while it is open. */
export function DateDialog({ title = getString().selectDate, date, first, last, onClose }: Props) {
  const [chosen, setChosen] = useState(within(date, first, last));
  const { month, date: dateOfMonth } = partsOf(chosen);
  const { background, primary, text } = dialogTheme();
  const look = { text, disabled: faded(text, 0.4), chosen: primary, chosenText: text };
  const dismiss = () => onClose(null);
  return (
    <DialogFrame label={title} background={background} onDismiss={dismiss}>
      <View style={styles.content}>
        <Text style={[xMediumText, styles.line, { color: text }]}>{title}</Text>
        <Text heading={2} style={[largeText, boldText, styles.line, { color: text }]}>
          {`${weekdayName(chosen)}, ${dateOfMonth} ${monthName(month)}`}
        </Text>
        <Calendar chosen={chosen} first={first} last={last} onChoose={setChosen} look={look} />
        <View style={styles.buttons}>
          <DialogButton label={getString().cancel} onPress={dismiss} />
          <DialogButton label={getString().ok} onPress={() => onClose(chosen)} />
        </View>
      </View>
    </DialogFrame>
  );
}

function DialogButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { button, text } = dialogTheme();
  return (
    <Touchable label={label} onPress={onPress} style={[button, styles.button]}>
      <Text style={[boldText, { color: text }]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: { padding: 10 },
  line: { marginHorizontal: 5, marginTop: 5 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 5 },
  button: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 15 },
});
