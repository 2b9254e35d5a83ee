import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { icons } from '../../core/icons';
import { Nav } from '../../core/Nav';
import { boldText, colour, largeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Banner } from '../../kit/drawings/Banner';
import { Header } from '../../kit/Header';
import { HeaderBand } from '../../kit/HeaderBand';
import { LoadState } from '../../kit/Load';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { Page } from '../../kit/Page';
import { IncompleteNote } from '../../kit/prompts/IncompleteNote';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { useRerender } from '../../kit/useRerender';
import { CountDownTimerWidget } from './CountDownTimerWidget';
import { getMedications, openDoses } from './courses';
import { nextTimestamp } from './doses';
import type { Course } from './MedicationSchedule';
import { UpcomingAppointmentsWidget } from './UpcomingAppointmentsWidget';
import { useMedicines } from './useMedicines';

const ADD = '/add-medication' as const;
const LIST = '/medication-list' as const;

/** The next dose, the current medicine and a menu. */
export function MedicationManagerPage() {
  const [medicines, tryAgain] = useMedicines();
  // Renders again every minute, so that past doses disappear.
  useRerender(Constants.minute);
  const appBar = <AppBarWidget title={getString().myMeds} />;
  if (typeof medicines === 'string') {
    return (
      <Page flush scrolls={false} appBar={appBar}>
        <LoadState state={medicines} onRetry={tryAgain} />
      </Page>
    );
  }
  // A course that ends today may have no doses left.
  const courses = getMedications(medicines.courses).filter((course) => nextTimestamp(course) < Infinity);
  return (
    <Page flush appBar={appBar} band={<Next course={courses[0]} />}>
      {medicines.unread && <IncompleteNote message={medicines.unread} />}
      <View style={styles.upcoming}>
        {courses.length > 0 ? (
          <>
            <Text heading={2} style={[largeText, boldText]}>
              {getString().upcomingReminders}
            </Text>
            <UpcomingAppointmentsWidget courses={courses} />
          </>
        ) : (
          <Touchable label={getString().addMedication} onPress={() => void Nav.push(ADD)}>
            <Banner asset="assets/images/mymeds_header.jpg" />
          </Touchable>
        )}
        {Header.get(getString().manageMedications)}
      </View>
      <Menu waiting={openDoses(medicines.courses).length} />
    </Page>
  );
}

/** A countdown to the next dose, if there is one. */
function Next({ course }: { course?: Course }) {
  const next = course && nextTimestamp(course);
  return (
    <HeaderBand>
      <Text style={[{ color: colour('onDark') }, styles.centred]}>
        {next ? 'Until your next medicine' : 'No reminders are set'}
      </Text>
      {next && <CountDownTimerWidget key={next} target={next} />}
    </HeaderBand>
  );
}

/** Starts with the doses that are not marked yet, if there are any. */
function Menu({ waiting }: { waiting: number }) {
  const { addNew, newNedicationDescription, medicationList, medicationHistory } = getString();
  const what = waiting === 1 ? '1 dose is not marked yet' : `${waiting} doses are not marked yet`;
  const mark = { title: 'Mark your medicine', description: what, icon: icons.pill, action: '/reminder-page' as const };
  const items = [
    ...(waiting > 0 ? [mark] : []),
    { title: addNew, description: newNedicationDescription, icon: icons.pill, action: ADD },
    { title: medicationList, description: medicationHistory, icon: icons.list, action: LIST },
  ];
  return <CustomPlainListWidget items={items} onPress={(row) => void Nav.push(items[row]?.action ?? ADD)} />;
}

const styles = StyleSheet.create({
  upcoming: { gap: 15, paddingHorizontal: 20, paddingBottom: 10 },
  centred: { textAlign: 'center' },
});
