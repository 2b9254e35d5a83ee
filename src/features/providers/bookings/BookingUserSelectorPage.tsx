import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { getString, Variables } from '../../../core/Variables';
import { SelectorButtonsWidget } from '../../../forms/pickers/SelectorButtonsWidget';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { SkeletonRows } from '../../../kit/loading/SkeletonRows';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { captureUser, saveUser } from '../../accounts';
import { firstNames, isSamePerson, useCommunity } from '../../family';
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

/**
 * Asks who a booking is for, and lets the member add a person. Only links open it, before a doctor is chosen: the pages of a
 * booking ask by `choosePatient`.
 */
export function BookingUserSelectorPage() {
  const [picked, setPicked] = useState<User | null>(null);
  const { people, isLoading } = useCommunity();
  const { noUsersYet, addUser: addLabel, somebodyElse, setUser } = getString();
  const names = firstNames(people);
  const place = people.findIndex((person) => picked && isSamePerson(person, picked));

  /** Asks for missing details and saves them. */
  const confirm = async (user: User) => {
    const patient = await checkPatient(user, { needs: ['firstName', 'lastName', 'gender', 'dob'], isKept: true });
    if (patient) await Nav.push('/booking-checkout');
  };
  const add = async () => {
    const added = await addUser();
    if (!added) return;
    setPicked(added);
    await confirm(added);
  };
  return (
    <BookingStepPage
      styleKey="BookingUserSelectorPage"
      title="Carescout"
      question={setUser}
      onNext={picked && place >= 0 ? () => confirm(picked) : undefined}
    >
      {isLoading ? (
        <SkeletonRows />
      ) : people.length === 0 ? (
        <EmptySection message={noUsersYet} label={addLabel} onPress={() => void add()} />
      ) : (
        <View style={styles.people}>
          <SelectorButtonsWidget
            // It marks a place, where somebody else may stand after a change.
            key={names.join()}
            singleSelect
            labels={names}
            initialSelected={place}
            callback={(index) => setPicked(people[index] ?? null)}
          />
          <PrimaryOutlineButton label={somebodyElse} onPress={() => void add()} />
        </View>
      )}
    </BookingStepPage>
  );
}

const styles = StyleSheet.create({ people: { gap: 20 } });
