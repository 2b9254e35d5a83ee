import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateRange, today } from '../../../core/days';
import { boldText, colour, largeText, xlargeText } from '../../../core/style';
import { DialogFrame } from '../../../forms/pickers/DialogFrame';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { AppIcon } from '../AppIcon';
import { PeriodCalendar } from './PeriodCalendar';

interface Props {
  /** The period picked last time. */
  period: DateRange | null;
  /** Called with null when the member cancels. */
  onClose: (period: DateRange | null) => void;
}

const TITLE = 'Select a date range';

export function CustomPeriodDialog({ period, onClose }: Props) {
  const [picked, setPicked] = useState(period);
  const [isPicking, setPicking] = useState(false);
  const take = (next: DateRange | null) => {
    setPicked(next);
    setPicking(false);
  };
  if (isPicking) return <PeriodCalendar onClose={take} />;
  const shown = picked ?? DateRange.order(today(), today());
  const color = colour('main');
  const day = [xlargeText, boldText, styles.day, { color }];
  return (
    <DialogFrame label={TITLE} background={colour('page')} onDismiss={() => onClose(null)}>
      <View style={[styles.banner, { backgroundColor: color }]}>
        <Text heading={2} style={[largeText, boldText, styles.title, { color: colour('onDark') }]}>
          {TITLE}
        </Text>
      </View>
      <View style={styles.content}>
        <Touchable label={null} onPress={() => setPicking(true)} style={styles.days}>
          <Text style={day}>{shown.from}</Text>
          <AppIcon name="arrow" color={color} />
          <Text style={day}>{shown.to}</Text>
        </Touchable>
        <View style={styles.buttons}>
          <LinkButton label="Cancel" onPress={() => onClose(null)} />
          <View style={styles.ok}>
            <PrimarySolidButton label="Ok" onPress={() => onClose(shown)} />
          </View>
        </View>
      </View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  banner: { padding: 20, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  title: { textAlign: 'center' },
  content: { gap: 20, padding: 20, paddingTop: 30 },
  days: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    gap: 15,
  },
  day: { textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 20 },
  ok: { minWidth: 100 },
});
