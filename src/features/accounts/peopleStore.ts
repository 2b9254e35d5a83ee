import { orNull } from '../../core/log/orNull';
import { User } from '../../core/models/User';
import { reminders } from '../../core/reminders';
import { SecureData } from '../../core/stores/SecureData';
import { withEntry } from '../../core/stores/sealedEntries';
import { TempData } from '../../core/stores/TempData';
import { uuid } from '../../core/utils';

/** Emptied at every start and sign-out. Never read back, because another tab may have written it. */
const ACCOUNTS = 'users';
/** The people whom the member looks after stay on the phone until another member signs in. */
const FAMILY = 'familyUsers';

/** The id of the person to whom the stores belong. */
const OWNER = 'userId';
const UNKNOWN = 'nobody';

/** What outlives a change of person: it belongs to the phone or to its installation. */
const ofThePhone = [
  'config',
  'dateInstalled',
  'credentials',
  'lastLoginAt',
  'hasBeenOnboarded',
  'onboardingSeen',
  'neverAskBioAUth',
];

/** What a member has kept on this phone alone: once it is gone, no back end brings it back. */
const onlyHere = [FAMILY, 'emergencyContacts', 'medicationSchedules', 'bookings', 'pendingRequests', 'chats'];

/** An entry that cannot be read may hold something. */
const holdsSomething = (key: string): Promise<boolean> =>
  withEntry(key, (entry) => entry.read()).then(
    (text) => text !== null && text !== '[]',
    () => true,
  );

/** Null on a phone where nobody has signed in. An owner who cannot be read is another one. */
const lastOwner = () => TempData.get(OWNER).catch(() => UNKNOWN);

/** The people kept on the phone. */
export const peopleStore = {
  family: async (): Promise<User[]> =>
    (await SecureData.getCollectionList(FAMILY)).map((person) => User.fromMap(person)),

  saveAccount(user: User): Promise<boolean> {
    user.uuid ??= uuid();
    return SecureData.saveCollectionItem(ACCOUNTS, user.toMap(), { key: String(user.id ?? user.uuid) });
  },

  saveFamily(user: User): Promise<boolean> {
    user.uuid ??= uuid();
    return SecureData.saveCollectionItem(FAMILY, user.toMap(), { key: user.uuid });
  },

  removeFamily: ({ uuid }: User): Promise<boolean> => SecureData.removeCollectionItem(FAMILY, String(uuid)),

  removeAccounts: (): Promise<boolean> => SecureData.clearCollection(),

  /** Removes all that was kept for a person, reminders included. Answers whether the phone carried it out. */
  async clear(): Promise<boolean> {
    await orNull('clear_reminders', reminders.clearAll);
    const isSecureEmpty = await SecureData.clearData({ notTheseKeys: ofThePhone });
    // Whose it was is known until somebody else takes over: what could not be removed must not pass for nobody's.
    const isPlainEmpty = await orNull('clear_data', () =>
      TempData.clear({ notTheseKeys: [...ofThePhone, OWNER] }).then(() => true),
    );
    return isSecureEmpty && isPlainEmpty === true;
  },

  /** Whether a sign-in of this person empties what somebody else has kept. */
  async wouldLose(owner: unknown): Promise<boolean> {
    const last = await lastOwner();
    if (last === null || last === String(owner)) return false;
    return (await Promise.all(onlyHere.map(holdsSomething))).includes(true);
  },

  /** What is kept belongs to one person: when another one takes over, the stores are emptied first. */
  async claimFor(owner: unknown): Promise<void> {
    const id = String(owner);
    const last = await lastOwner();
    if (last === id) return;
    // As long as the phone has not emptied the stores they are nobody's, and the next sign-in empties them again.
    const isFirst = last === null;
    if (!isFirst) await orNull('owner', () => TempData.save(OWNER, UNKNOWN));
    if (isFirst || (await peopleStore.clear())) await orNull('owner', () => TempData.save(OWNER, id));
  },
};
