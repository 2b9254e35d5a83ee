import { useState } from 'react';
import type { ItemModel } from '../../core/models/ItemModel';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { formTables } from '../../forms/formTables';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { ProfileEditorPage } from './ProfileEditorPage';
import { UserManagementBloc } from './UserManagementBloc';

/** Lets the member change a person's details. Answers the saved person, null when nothing was changed. */
async function editDetails(user: User): Promise<User | null> {
  const fields = formTables().editBasicInfo;
  const page = <ProfileEditorPage fields={fields} title={getString().edit} user={user} />;
  const edited = await Nav.push<User>('/edit-details', page);
  if (!edited) return null;
  // Only what was asked: the answers say nothing of anything else. An emptied field keeps its old value.
  const answers = edited.toMap();
  const changes = Object.fromEntries(fields.map(({ name }) => [name, answers[name] || null]));
  const users = UserManagementBloc.instance;
  return users.saveUser(User.fromMap(users.mergeChanges(user, changes)));
}

interface Props {
  user: User;
  /** Further entries of the menu. */
  items?: readonly ItemModel[];
}

/** What can be done for one person; first of all, to edit their details. */
export function UserDetailsWidget({ user, items = [] }: Props) {
  const [person, setPerson] = useState(user);
  const [name] = (person.firstName || person.username || '').split(' ');
  const edit = async () => setPerson((await editDetails(person)) ?? person);
  const entries: ItemModel[] = [
    {
      title: getString().editDetails,
      icon: 0xe802,
      description: `Edit ${name}'s details`,
      callback: () => void edit(),
    },
    ...items,
  ];
  return <CustomPlainListWidget items={entries} onPress={(index) => entries[index]?.callback?.()} />;
}
