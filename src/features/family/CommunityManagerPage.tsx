import { type ReactElement, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import type { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { boldText, colour, xlargeText } from '../../core/style';
import { matchesSearch } from '../../core/utils';
import { getString, isMember } from '../../core/Variables';
import { oneAtATime } from '../../forms/oneAtATime';
import { SearchPage } from '../../forms/pickers/SearchPage';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { Card } from '../../kit/cards/Card';
import { RowColumns } from '../../kit/lists/RowColumns';
import { SkeletonRows } from '../../kit/loading/SkeletonRows';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { faded } from '../../kit/theme/colour';
import { captureUser, removeFromFamily, saveUser } from '../accounts';
import { FAMILY_TITLE, firstNames, useCommunity } from './community';
import { PersonPage } from './PersonPage';

const firstNameOf = ({ firstName, username }: User): string => firstName || username || '';

/** The plan's dependants, and the people whom the member has added on this phone. */
export function CommunityManagerPage() {
  const { people, isLoading } = useCommunity();
  if (!isLoading) return <People people={people} />;
  return (
    <Page appBar={<AppBarWidget title={FAMILY_TITLE} />} scrolls={false} flush>
      <SkeletonRows />
    </Page>
  );
}

/** Asks before somebody goes whom the plan doesn't know. */
async function isSure(person: User): Promise<boolean> {
  const { remove, cancel } = getString();
  const name = firstNameOf(person);
  const message = `Only this phone knows ${name}'s details. They can't be restored.`;
  return (await AlertPage.show(`Remove ${name}?`, message, [remove, cancel], { sends: true })) === 0;
}

/** How long a second tap on "Remove" can't add the same person again, in milliseconds. */
const SECOND_TAP = 1_000;

/** Functions that add and remove a person. */
function useChanges() {
  const [once] = useState(oneAtATime);
  const reset = useRef(() => {});
  const justRemoved = useRef<string | null>(null);
  const change = (work: () => Promise<unknown>) =>
    void once(async () => {
      await work();
      reset.current();
    });
  const save = async (person: User, shown?: User) => {
    await PersonPage.show(await saveUser(person, shown), firstNameOf(person));
  };
  return {
    resetHook: (way: () => void) => {
      reset.current = way;
    },
    add(person: User) {
      if (person.memberNumber !== justRemoved.current) change(() => save(person, person));
    },
    remove: (person: User) =>
      change(async () => {
        if (!person.memberNumber && !(await isSure(person))) return;
        justRemoved.current = person.memberNumber;
        setTimeout(() => {
          justRemoved.current = null;
        }, SECOND_TAP);
        await removeFromFamily(person);
      }),
    addNew: (firstName: string) =>
      change(async () => {
        const person = await captureUser({ firstName });
        if (person) await save(person);
      }),
  };
}

function People({ people }: { people: readonly User[] }) {
  const { resetHook, add, remove, addNew } = useChanges();
  const [searchText, setSearchText] = useState('');
  const text = getString();
  const [entry] = useState<FormEntry>({
    label: text.searchUserFirstName,
    name: 'firstName',
    hint: text.typeTheNameOfThePerson,
    type: 'text',
  });
  const names = firstNames(people);
  const found = people.filter((person) => matchesSearch(searchText, firstNameOf(person)));
  const rowOf = (title: string, end: ReactElement) => (
    <Card style={styles.person}>
      <RowColumns lines={<Text style={[xlargeText, boldText]}>{title}</Text>} end={end} />
    </Card>
  );
  return (
    <SearchPage
      title={FAMILY_TITLE}
      entry={entry}
      filter={setSearchText}
      resetHook={resetHook}
      header={
        <>
          {isMember() && <NotCovered />}
          {searchText !== '' &&
            rowOf(searchText, <PrimaryOutlineButton label={text.newUser} onPress={() => addNew(searchText)} />)}
        </>
      }
      items={found}
      keyOf={({ uuid, memberNumber }) => uuid ?? memberNumber}
      row={(person) => {
        const name = names[people.indexOf(person)] ?? '';
        // Only people who are stored on this phone have a `uuid`.
        return rowOf(
          name,
          person.uuid ? (
            <LinkButton removes label={text.remove} spoken={`${text.remove} ${name}`} onPress={() => remove(person)} />
          ) : (
            <PrimaryOutlineButton label={text.add} spoken={`${text.add} ${name}`} onPress={() => add(person)} />
          ),
        );
      }}
    />
  );
}

/** A member with a new baby could mistake this page for the one that adds him to her cover. */
const NotCovered = () => (
  <Card background={faded(colour('main'), 0.07)} style={styles.person}>
    <Text>Adding somebody here doesn't give them cover.</Text>
    <LinkButton label="Add a dependant" onPress={() => void Nav.push('/manage-dependant')} />
  </Card>
);

const styles = StyleSheet.create({ person: { marginBottom: 10 } });
