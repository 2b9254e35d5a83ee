import { ScrollView, StyleSheet } from 'react-native';
import { Constants } from '../../core/Constants';
import { DateUtil } from '../../core/dates';
import { addDays, formatDay, localDay, today } from '../../core/days';
import { icons } from '../../core/icons';
import { boldText, colour, xMediumText } from '../../core/style';
import { Card } from '../../kit/cards/Card';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { Text } from '../../kit/Text';
import { useIsLargeText } from '../../kit/useIsLargeText';
import { nextTimestamp } from './doses';
import { MedicationDetailsPage } from './MedicationDetailsPage';
import type { MedicationSchedule } from './MedicationSchedule';
import { medicineOf } from './people';

/** "08:00", "08:00 tomorrow" or "08:00 14 Mar 2027" */
export function formatNext(moment: number): string {
  const [time, day] = [DateUtil.millisToTime(moment), localDay(new Date(moment))];
  if (day === today()) return time;
  return `${time} ${day === addDays(today(), 1) ? 'tomorrow' : formatDay(day)}`;
}

/** A horizontal list of medicine, with the next time of each. */
export function UpcomingAppointmentsWidget({ schedules }: { schedules: readonly MedicationSchedule[] }) {
  const side = (Constants.maxWidth - 105) / 2;
  const isLarge = useIsLargeText();
  return (
    <ScrollView horizontal style={styles.toEdges} contentContainerStyle={styles.strip}>
      {schedules.map((schedule) => (
        <Card
          key={schedule.id}
          onPress={() => void MedicationDetailsPage.nav(schedule)}
          style={[styles.card, { width: isLarge ? 2 * side : side, minHeight: side }]}
        >
          <KeloIcon code={icons.pill} size={35} color={colour('main')} />
          <Text style={[xMediumText, boldText, styles.centred]}>{medicineOf(schedule)}</Text>
          <Text style={[styles.centred, { color: colour('hint') }]}>{formatNext(nextTimestamp(schedule))}</Text>
        </Card>
      ))}
    </ScrollView>
  );
}

const EDGE = 20;

const styles = StyleSheet.create({
  // Lets the list scroll to the edge of the screen, not only to the margin of the page.
  toEdges: { marginHorizontal: -EDGE },
  strip: { gap: 10, paddingHorizontal: EDGE },
  card: { alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
});
