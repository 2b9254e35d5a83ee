import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatWeekday } from '../../../core/days';
import type { User } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { getString, Variables } from '../../../core/Variables';
import { SelectorButtonsWidget } from '../../../forms/pickers/SelectorButtonsWidget';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { SkeletonRows } from '../../../kit/loading/SkeletonRows';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { captureUser, saveUser } from '../../accounts';
import { firstNames, isSamePerson, useCommunity } from '../../family';
import { CarescoutBloc } from '../CarescoutBloc';
import { checkPatient } from '../checkPatient';
import { BookingStepPage } from './BookingStepPage';

/** Editions without accounts have no signed-in user, so the new person may be the member herself. */
async function isMyself(): Promise<boolean> {
  if (Variables.primaryUser) return false;
  const { setUser, myself, someoneElse } = getString();
  return (await AlertPage.show(setUser, '', [myself, someoneElse])) === 0;
}

/** Null when the member goes back. */
async function addUser(): Promise<User | null> {
  const userType = (await isMyself()) ? 0 : 1;
  const added = await captureUser();
  return added && saveUser(Object.assign(added, { userType }));
}

function useBookingUser() {
  const { bookingUser = null } = useObserver(CarescoutBloc.choices);
  const [picked, setPicked] = useState<User | null>(null);
  const { people, isLoading } = useCommunity();
  useEffect(() => CarescoutBloc.choose({ bookingUser: undefined }), []);

  /** Asks for missing details and saves them. */
  const confirm = async (user: User) => {
    const patient = await checkPatient(user, { needs: ['firstName', 'lastName', 'gender', 'dob'], isKept: true });
    if (!patient) return;
    CarescoutBloc.choose({ bookingUser: patient });
    setPicked(null);
    await Nav.push('/booking-checkout');
  };
  const add = async () => {
    const added = await addUser();
    if (!added) return;
    setPicked(added);
    await confirm(added);
  };
  const placeOf = (user: User | null) => people.findIndex((person) => user && isSamePerson(person, user));
  // The summary page can change the patient; then that one is selected here too.
  const chosen = picked ?? bookingUser;
  const place = placeOf(chosen);
  return {
    isLoading,
    people,
    booked: placeOf(bookingUser),
    place,
    pick: (index: number) => setPicked(people[index] ?? null),
    confirm: chosen && place >= 0 ? () => confirm(chosen) : undefined,
    add: () => void add(),
  };
}

/** Asks who the booking is for. The member can add a person. */
export function BookingUserSelectorPage() {
  const { selectedDate } = useObserver(CarescoutBloc.choices);
  const { isLoading, people, booked, place, pick, confirm, add } = useBookingUser();
  const { noUsersYet, addUser: addLabel, somebodyElse, setUser } = getString();
  const names = firstNames(people);
  return (
    <BookingStepPage
      styleKey="BookingUserSelectorPage"
      title="Carescout"
      summary={selectedDate && formatWeekday(selectedDate)}
      question={setUser}
      onNext={confirm}
    >
      {isLoading ? (
        <SkeletonRows />
      ) : people.length === 0 ? (
        <EmptySection message={noUsersYet} label={addLabel} onPress={add} />
      ) : (
        <View style={styles.people}>
          <SelectorButtonsWidget
            // It marks a place, where somebody else may stand after a change.
            key={[booked, ...names].join()}
            singleSelect
            labels={names}
            initialSelected={place}
            callback={pick}
          />
          <PrimaryOutlineButton label={somebodyElse} onPress={add} />
        </View>
      )}
    </BookingStepPage>
  );
}

const styles = StyleSheet.create({ people: { gap: 20 } });
