import { nullOnError } from '../../core/log/nullOnError';
import { User } from '../../core/models/User';
import { reminders } from '../../core/reminders';
import { withEntry } from '../../core/stores/encryptedEntries';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { uuid } from '../../core/utils';

/** Emptied at every start and sign-out. Never read back, because another tab may have written to it. */
const ACCOUNTS = 'users';
/** Kept after a sign-out, until another member signs in. */
const FAMILY = 'familyUsers';

/** Whose the stored data is: `identity.owner`. */
const OWNER = 'userId';
const UNKNOWN = 'nobody';

/** Keys that stay when another member signs in: they belong to the phone. */
const ofThePhone = [
  'config',
  'dateInstalled',
  'credentials',
  'lastLoginAt',
  'hasBeenOnboarded',
  'onboardingSeen',
  'neverAskBioAUth',
];

/** Data that exists only on this phone: no back end can restore it. */
const onlyHere = [FAMILY, 'emergencyContacts', 'medicationSchedules', 'bookings', 'pendingRequests', 'chats'];

/** True for an unreadable entry: it may hold data. */
const holdsSomething = (key: string): Promise<boolean> =>
  withEntry(key, (entry) => entry.read()).then(
    (text) => text !== null && text !== '[]',
    () => true,
  );

/** Null before the first sign-in on this phone. An unreadable owner counts as another member. */
async function lastOwner(): Promise<string | number | null> {
  const owner = await TempData.get(OWNER).catch(() => UNKNOWN);
  // Earlier versions stored the dependant code of an administrator's sign-in by itself.
  const code = owner && (await SecureData.getData('dependantCode'));
  return code ? `${owner}/${code}` : owner;
}

export const peopleStore = {
  async family(): Promise<User[]> {
    const kept = await SecureData.getCollectionList(FAMILY);
    // One who can't be read must not stop the sign-in.
    const read = kept.map((person) => nullOnError('get_collection_list', () => User.fromMap(person)));
    return (await Promise.all(read)).filter((person) => person !== null);
  },

  saveAccount(user: User): Promise<boolean> {
    user.uuid ??= uuid();
    return SecureData.saveCollectionItem(ACCOUNTS, user.toMap(), { key: String(user.id ?? user.uuid) });
  },

  saveFamily: (user: User): Promise<boolean> =>
    SecureData.saveCollectionItem(FAMILY, user.toMap(), { key: String(user.uuid) }),

  removeFamily: ({ uuid }: User): Promise<boolean> => SecureData.removeCollectionItem(FAMILY, String(uuid)),

  removeAccounts: (): Promise<boolean> => SecureData.clearCollection(),

  /** Removes a member's data and reminders. Resolves to false when some of it could not be removed. */
  async clear(): Promise<boolean> {
    await nullOnError('clear_reminders', reminders.clearAll);
    const isSecureEmpty = await SecureData.clearData({ notTheseKeys: ofThePhone });
    // The owner's id stays until the next member takes over, so that leftovers never pass to her.
    const isPlainEmpty = await nullOnError('clear_data', () =>
      TempData.clear({ notTheseKeys: [...ofThePhone, OWNER] }).then(() => true),
    );
    return isSecureEmpty && isPlainEmpty === true;
  },

  /** Whether a sign-in of this person would delete another member's data. */
  async wouldLose(owner: string): Promise<boolean> {
    const last = await lastOwner();
    if (last === null || last === owner) return false;
    return (await Promise.all(onlyHere.map(holdsSomething))).includes(true);
  },

  /** Stored data belongs to one member. When another one signs in, it is removed first. */
  async claimFor(owner: string): Promise<void> {
    const last = await lastOwner();
    if (last === owner) return;
    // If the removal fails, the owner stays unknown, and the next sign-in tries again.
    const isFirst = last === null;
    if (!isFirst) await nullOnError('owner', () => TempData.save(OWNER, UNKNOWN));
    if (isFirst || (await peopleStore.clear())) await nullOnError('owner', () => TempData.save(OWNER, owner));
  },
};
