import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatWeekday } from '../../../core/days';
import type { User } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { getString, Variables } from '../../../core/Variables';
import { SelectorButtonsWidget } from '../../../forms/pickers/SelectorButtonsWidget';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { LoadState, useLoaded } from '../../../kit/Load';
import { useStaleContent } from '../../../kit/loading/StaleContent';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { captureUser, saveUser } from '../../accounts';
import { CommunityManager, firstNames, isSamePerson } from '../../family';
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
  const [community, loadAgain] = useLoaded(CommunityManager.getCommunity, null, 'fresh');
  const { people, trouble } = typeof community === 'string' ? { people: [], trouble: null } : community;
  useStaleContent(trouble, loadAgain);
  useEffect(() => CarescoutBloc.choose({ bookingUser: undefined }), []);

  /** Asks for missing details and saves them. */
  const confirm = async (user: User) => {
    const patient = await checkPatient(user, { needs: ['firstName', 'lastName', 'gender', 'dob'], isKept: true });
    if (!patient) return;
    CarescoutBloc.choose({ bookingUser: patient });
    setPicked(null);
    // The list is stale: it lacks the new details.
    if (patient !== user) loadAgain();
    await Nav.push('/booking-checkout');
  };
  const add = async () => {
    const added = await addUser();
    if (!added) return;
    setPicked(added);
    loadAgain();
    await confirm(added);
  };
  const placeOf = (user: User | null) => people.findIndex((person) => user && isSamePerson(person, user));
  // The summary page can change the patient; then that one is selected here too.
  const chosen = picked ?? bookingUser;
  const place = placeOf(chosen);
  return {
    state: typeof community === 'string' ? community : null,
    people,
    booked: placeOf(bookingUser),
    place,
    pick: (index: number) => setPicked(people[index] ?? null),
    confirm: chosen && place >= 0 ? () => confirm(chosen) : undefined,
    add: () => void add(),
    loadAgain,
  };
}

/** Asks who the booking is for. The member can add a person. */
export function BookingUserSelectorPage() {
  const { selectedDate } = useObserver(CarescoutBloc.choices);
  const { state, people, booked, place, pick, confirm, add, loadAgain } = useBookingUser();
  const { noUsersYet, addUser: addLabel, somebodyElse, setUser } = getString();
  return (
    <BookingStepPage
      title="Carescout"
      summary={selectedDate && formatWeekday(selectedDate)}
      question={setUser}
      onNext={confirm}
    >
      {state ? (
        <LoadState state={state} onRetry={loadAgain} />
      ) : people.length === 0 ? (
        <EmptySection message={noUsersYet} label={addLabel} onPress={add} />
      ) : (
        <View style={styles.people}>
          <SelectorButtonsWidget
            key={booked}
            singleSelect
            labels={firstNames(people)}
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
