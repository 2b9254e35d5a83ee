import { User } from '../../core/models/User';
import type { KeyMap } from '../../core/records';
import { people } from '../../core/session';
import { removeNullValues, uuid } from '../../core/utils';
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

/** Says who a person is, also while the plan can't be read. */
const IDENTITY: readonly string[] = ['uuid', 'userType', 'memberNumber', 'idNumber', 'firstName', 'lastName'];

/**
 * What the member has typed, now or before. Of people on the plan the phone keeps only that: a copy would hide a new
 * telephone number on the plan.
 */
function ownDetails(person: User, shown: User): User {
  const seen = shown.toMap();
  const kept = getFamily().find(({ uuid }) => uuid === person.uuid);
  const typed = kept?.toMap() ?? {};
  const own = Object.entries(person.toMap()).filter(
    ([key, value]) => IDENTITY.includes(key) || value !== seen[key] || value === typed[key],
  );
  return User.fromMap(Object.fromEntries(own));
}

/** Saves an account, or one of the family. `shown` is the person as the member saw him before she changed something. */
export async function saveUser(user: User, shown = new User()): Promise<User> {
  // Not every single sign-on tells the id of an account.
  if (user.id !== null || user === people.latest[0]) return save(user);
  // A copy: open pages may show the same person as one who isn't added yet.
  const person = User.fromMap({ ...user.toMap(), uuid: user.uuid ?? uuid() });
  const own = ownDetails(person, shown);
  const isKept = peopleStore.saveFamily(own);
  const [member, ...family] = people.latest;
  // A Map keeps the order: an edited person stays in place.
  const changed = new Map([...family, own].map((each) => [each.uuid, each]));
  if (member) people.setValue([member, ...changed.values()]);
  await warnUnlessSaved(isKept);
  return person;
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
