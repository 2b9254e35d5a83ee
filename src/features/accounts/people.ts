import type { User } from '../../core/models/User';
import type { KeyMap } from '../../core/records';
import { people } from '../../core/session';
import { removeNullValues } from '../../core/utils';
import { peopleStore } from './peopleStore';
import { tellUnlessKept } from './tellUnlessKept';

/** The people whom the member has added on this phone. */
export const getFamily = (): readonly User[] => people.latest.slice(1);

/** Tells every page what is new about the signed-in member, and keeps it. Nobody needs to wait for the phone. */
export function save(user: User, family = getFamily()): User {
  void peopleStore.saveAccount(user);
  people.setValue([user, ...family]);
  return user;
}

/** Keeps a person. Only accounts have an id of the back end: anybody else is family. */
export async function saveUser(user: User): Promise<User> {
  if (user.id !== null) return save(user);
  const isKept = peopleStore.saveFamily(user);
  const [member, ...family] = people.latest;
  // Whoever is among them keeps their place.
  const changed = new Map([...family, user].map((person) => [person.uuid, person]));
  if (member) people.setValue([member, ...changed.values()]);
  await tellUnlessKept(isKept);
  return user;
}

export function removeFromFamily(user: User): Promise<void> {
  people.setValue(people.latest.filter(({ uuid }) => uuid !== user.uuid));
  return tellUnlessKept(peopleStore.removeFamily(user));
}

/** The person's stored form with the changes over it; a change without a value leaves the old one. */
export const mergeChanges = (user: User, changes: KeyMap): KeyMap => ({
  ...user.toMap(),
  ...removeNullValues(changes),
});
