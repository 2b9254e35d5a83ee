import { type ReactElement, useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import type { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { boldText, colour, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { oneAtATime } from '../../forms/oneAtATime';
import { SearchPage } from '../../forms/pickers/SearchPage';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { Card } from '../../kit/cards/Card';
import { LoadState, useLoaded } from '../../kit/Load';
import { RowColumns } from '../../kit/lists/RowColumns';
import { useStaleContent } from '../../kit/loading/StaleContent';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { faded } from '../../kit/theme/colour';
import { captureUser, removeFromFamily, saveUser } from '../accounts';
import { type Community, CommunityManager, FAMILY_TITLE } from './CommunityManager';
import { PersonPage } from './PersonPage';

const firstNameOf = ({ firstName, username }: User): string => firstName || username || '';

/** The plan's dependants, and the people whom the member has added on this phone. */
export function CommunityManagerPage() {
  const [community, tryAgain] = useLoaded(CommunityManager.getCommunity, null, 'fresh');
  if (typeof community !== 'string') return <People first={community} />;
  return (
    <Page appBar={<AppBarWidget title={FAMILY_TITLE} />} scrolls={false} flush>
      <LoadState state={community} onRetry={tryAgain} />
    </Page>
  );
}

/** The people, with functions that add and remove one. Each reloads the list. */
function useCommunity(first: Community) {
  const [{ people, trouble }, setCommunity] = useState(first);
  const [once] = useState(oneAtATime);
  const reset = useRef(() => {});
  const change = (work: () => Promise<unknown>) =>
    void once(async () => {
      await work();
      reset.current();
      setCommunity(await CommunityManager.getCommunity());
    });
  const readAgain = useCallback(
    () => void once(async () => setCommunity(await CommunityManager.getCommunity())),
    [once],
  );
  useStaleContent(trouble, readAgain);
  const save = async (person: User) => {
    await saveUser(person);
    await PersonPage.show(person, firstNameOf(person));
  };
  return {
    people,
    resetHook: (way: () => void) => {
      reset.current = way;
    },
    add: (person: User) => change(() => save(person)),
    remove: (person: User) => change(() => removeFromFamily(person)),
    addNew: (firstName: string) =>
      change(async () => {
        const person = await captureUser({ firstName });
        if (person) await save(person);
      }),
  };
}

function People({ first }: { first: Community }) {
  const { people, resetHook, add, remove, addNew } = useCommunity(first);
  const [searchText, setSearchText] = useState('');
  const text = getString();
  const [entry] = useState<FormEntry>({
    label: text.searchUserFirstName,
    name: 'firstName',
    hint: text.typeTheNameOfThePerson,
    type: 'text',
  });
  const found = people.filter((person) => firstNameOf(person).toLowerCase().includes(searchText.toLowerCase()));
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
      count={found.length}
      itemBuilder={(index) => {
        const person = found[index - 1];
        if (!person) {
          return (
            <>
              <NotCovered />
              {searchText !== '' &&
                rowOf(searchText, <PrimaryOutlineButton label={text.newUser} onPress={() => addNew(searchText)} />)}
            </>
          );
        }
        // Only people who are stored on this phone have a `uuid`.
        const name = firstNameOf(person);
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
