import { ScrollView, StyleSheet } from 'react-native';
import { Constants } from '../../core/Constants';
import { icons } from '../../core/icons';
import { boldText, colour, xMediumText } from '../../core/style';
import { Card } from '../../kit/cards/Card';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { Text } from '../../kit/Text';
import { useIsLargeText } from '../../kit/useIsLargeText';
import { nextTimestamp } from './doses';
import { formatNext } from './formatNext';
import { MedicationDetailsPage } from './MedicationDetailsPage';
import type { Course } from './MedicationSchedule';
import { medicineOf } from './people';

/** A horizontal list of medicine, with the next time of each. */
export function UpcomingAppointmentsWidget({ courses }: { courses: readonly Course[] }) {
  const side = (Constants.maxWidth - 105) / 2;
  const isLarge = useIsLargeText();
  return (
    <ScrollView horizontal style={styles.toEdges} contentContainerStyle={styles.strip}>
      {courses.map((course) => (
        <Card
          key={course.plan.id}
          onPress={() => void MedicationDetailsPage.nav(course)}
          style={[styles.card, { width: isLarge ? 2 * side : side, minHeight: side }]}
        >
          <KeloIcon code={icons.pill} size={35} color={colour('main')} />
          <Text style={[xMediumText, boldText, styles.centred]}>{medicineOf(course.plan)}</Text>
          <Text style={[styles.centred, { color: colour('hint') }]}>{formatNext(nextTimestamp(course))}</Text>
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
