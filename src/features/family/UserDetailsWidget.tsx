import { icons } from '../../core/icons';
import type { ItemModel } from '../../core/models/ItemModel';
import type { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { editPerson } from '../accounts';

interface Props {
  user: User;
  /** More menu entries. */
  items?: readonly ItemModel[];
}

/** The menu for one person, starting with "Edit details". */
export function UserDetailsWidget({ user, items = [] }: Props) {
  const [name] = (user.firstName || user.username || '').split(' ');
  const entries: ItemModel[] = [
    {
      title: getString().editDetails,
      icon: icons.people,
      description: `Edit ${name}'s details`,
      callback: () => void editPerson(user),
    },
    ...items,
  ];
  return <CustomPlainListWidget items={entries} />;
}
