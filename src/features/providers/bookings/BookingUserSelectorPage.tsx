import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { getString, Variables } from '../../../core/Variables';
import { SelectorButtonsWidget } from '../../../forms/pickers/SelectorButtonsWidget';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { LoadState, useLoaded } from '../../../kit/Load';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { Nothing } from '../../../kit/prompts/Nothing';
import { captureUser, UserManagementBloc } from '../../accounts';
import { CommunityManager } from '../../family';
import { CarescoutBloc } from '../CarescoutBloc';
import { checkPatient } from '../checkPatient';
import { BookingStepPage } from './BookingStepPage';

/** Nobody is signed in in an edition without accounts: then it may be the member herself. */
async function isMyself(): Promise<boolean> {
  if (Variables.primaryUser) return false;
  const { setUser, myself, someoneElse } = getString();
  return (await AlertPage.show(setUser, '', [myself, someoneElse])) === 0;
}

/** Null when the member goes back. */
async function addUser(): Promise<User | null> {
  const userType = (await isMyself()) ? 0 : 1;
  const added = await captureUser();
  return added && UserManagementBloc.instance.saveUser(Object.assign(added, { userType }));
}

/** Asks whom of the family the booking is for, or adds somebody. */
export function BookingUserSelectorPage() {
  const { selectedDate } = useObserver(CarescoutBloc.choices);
  const [chosen, setChosen] = useState<User | null>(null);
  const [people, loadAgain] = useLoaded(CommunityManager.getUsers, null, 'fresh');
  useEffect(() => CarescoutBloc.choose({ bookingUser: undefined }), []);
  /** What is missing of a person is asked for, and kept. */
  const setBookingUser = async (user: User) => {
    const bookingUser = await checkPatient(user, { needs: ['firstName', 'lastName', 'gender', 'dob'], isKept: true });
    if (!bookingUser) return;
    setChosen(bookingUser);
    CarescoutBloc.choose({ bookingUser });
    await Nav.push('/booking-checkout');
  };
  const add = async () => {
    const added = await addUser();
    if (!added) return;
    setChosen(added);
    loadAgain();
    await setBookingUser(added);
  };
  const { noUsersYet, addUser: addLabel, somebodyElse, setUser } = getString();
  return (
    <BookingStepPage
      title="Carescout"
      summary={selectedDate}
      question={setUser}
      onNext={chosen ? () => setBookingUser(chosen) : undefined}
    >
      {typeof people === 'string' ? (
        <LoadState state={people} onRetry={loadAgain} />
      ) : people.length === 0 ? (
        <Nothing message={noUsersYet} label={addLabel} onPress={() => void add()} />
      ) : (
        <View style={styles.people}>
          <SelectorButtonsWidget
            singleSelect
            labels={people.map(({ firstName, username }) => firstName ?? username ?? '')}
            // Whoever was added stands in a list that was loaded anew.
            initialSelected={people.findIndex(({ uuid }) => uuid !== null && uuid === chosen?.uuid)}
            callback={(index) => setChosen(people[index] ?? null)}
          />
          <PrimaryOutlineButton label={somebodyElse} onPress={() => void add()} />
        </View>
      )}
    </BookingStepPage>
  );
}

const styles = StyleSheet.create({ people: { gap: 20 } });
