import { StyleSheet, View } from 'react-native';
import { DateUtil } from '../../core/dates';
import { icons } from '../../core/icons';
import { Nav } from '../../core/Nav';
import { boldText, colour, largeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimaryOutline } from '../../kit/buttons/WideButtonPrimaryOutline';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { Page } from '../../kit/Page';
import { IncompleteNote } from '../../kit/prompts/IncompleteNote';
import { Text } from '../../kit/Text';
import { listColumn } from '../../kit/theme/layout';
import { pastDoses } from './doses';
import { ManageMedicationWidget } from './ManageMedicationWidget';
import type { Course } from './MedicationSchedule';
import { MedicationScheduleStatus } from './MedicationScheduleStatus';
import { markDose } from './markDose';
import { outcomeTags } from './outcomes';
import { otherPerson } from './people';
import { summariseMedicationSchedule } from './summariseMedicationSchedule';
import { useCourse } from './useMedicines';
import { inOneSentence } from './wizard/answers';

interface Props {
  course: Course;
}

/** Who takes a medicine and how, and the outcome of each dose. */
export function MedicationDetailsPage(props: Props) {
  const { medicationList, manage } = getString();
  const { course, unread } = useCourse(props.course);
  return (
    <Page
      flush
      scrolls={false}
      appBar={<AppBarWidget title={medicationList} />}
      pinned={<WideButtonPrimaryOutline label={manage} onPress={() => void ManageMedicationWidget.nav(course)} />}
    >
      <RowList
        items={pastDoses(course)}
        keyOf={({ timestamp }) => timestamp}
        header={
          <>
            <Summary course={course} />
            {unread && <IncompleteNote message={unread} />}
          </>
        }
        row={(dose) => {
          const { timestamp, outcome } = dose;
          const when = `${DateUtil.timestampToDate(timestamp)}, ${DateUtil.millisToTime(timestamp)}`;
          return <ListRow title={when} status={outcomeTags[outcome]} onPress={() => void markDose(dose, when)} />;
        }}
      />
    </Page>
  );
}

MedicationDetailsPage.nav = (course: Course) =>
  Nav.push('/medication-details', <MedicationDetailsPage course={course} />);

function Summary({ course }: Props) {
  const { plan, recurrence } = course;
  const person = plan.userName ?? otherPerson(plan);
  const { status } = new MedicationScheduleStatus(course);
  const { remindersPerDay, frequency, course: length } = summariseMedicationSchedule(recurrence);
  return (
    <View style={[listColumn, styles.summary]}>
      <Text heading={2} style={[largeText, boldText]}>
        {plan.name}
      </Text>
      {person && (
        <View style={styles.person}>
          <KeloIcon code={icons.person} color={colour('main')} />
          <Text>{person}</Text>
        </View>
      )}
      <View style={[styles.frame, { borderColor: colour('line') }]}>
        <Text>
          <Text style={boldText}>{status.label.trim()}</Text>
          {status.value}
        </Text>
      </View>
      <Text>Reminders {inOneSentence(recurrence)}</Text>
      <Text>{remindersPerDay}</Text>
      <Text>{frequency}</Text>
      <Text>{length}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: 10, paddingHorizontal: 20, paddingBottom: 20 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  frame: { justifyContent: 'center', padding: 15, borderWidth: 1, borderRadius: 14 },
});
