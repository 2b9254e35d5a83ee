import type { User } from '../../core/models/User';
import type { KeyMap } from '../../core/records';
import { people } from '../../core/session';
import { removeNullValues } from '../../core/utils';
import { peopleStore } from './peopleStore';
import { warnUnlessSaved } from './warnUnlessSaved';

/** The people whom the member has added on this phone. */
export const getFamily = (): readonly User[] => people.latest.slice(1);

/** Updates the signed-in member on every page. Storing her goes on in the background. */
export function save(user: User, family = getFamily()): User {
  void peopleStore.saveAccount(user);
  people.setValue([user, ...family]);
  return user;
}

/** Only accounts have an id from the back end. A person without one is family. */
export async function saveUser(user: User): Promise<User> {
  if (user.id !== null) return save(user);
  const isKept = peopleStore.saveFamily(user);
  const [member, ...family] = people.latest;
  // A Map keeps the order: an edited person stays in place.
  const changed = new Map([...family, user].map((person) => [person.uuid, person]));
  if (member) people.setValue([member, ...changed.values()]);
  await warnUnlessSaved(isKept);
  return user;
}

export function removeFromFamily(user: User): Promise<void> {
  people.setValue(people.latest.filter(({ uuid }) => uuid !== user.uuid));
  return warnUnlessSaved(peopleStore.removeFamily(user));
}

/** Empty changes (null) leave the old value. */
export const mergeChanges = (user: User, changes: KeyMap): KeyMap => ({
  ...user.toMap(),
  ...removeNullValues(changes),
});
