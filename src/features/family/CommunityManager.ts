import { LogUtils } from '../../core/log/LogUtils';
import type { DependantCode, MemberNumber } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { removeNullValues, toName } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { labelsOf } from '../../forms/byLabel';
import { failureReasonIn } from '../../kit/Load';
import { getFamily, saveUser } from '../accounts';
import { displayName, getBeneficiaryDetails, identify, MedicalAidBloc } from '../member';

/** The family shares one member number, so the beneficiary number is added. */
const numberOnPlan = (beneficiaryNumber: DependantCode | null) =>
  `${MedicalAidBloc.memberNumber}/${beneficiaryNumber}` as MemberNumber;

/** Missing numbers never match. */
export const isSamePerson = (one: User, other: User): boolean =>
  (Boolean(one.uuid) && one.uuid === other.uuid) ||
  (Boolean(one.idNumber) && one.idNumber === other.idNumber) ||
  (Boolean(one.memberNumber) && one.memberNumber === other.memberNumber);

async function dependants(): Promise<User[]> {
  // Else she could be listed among her own dependants.
  const [known] = await Promise.all([getBeneficiaryDetails(), identify()]);
  return (MedicalAidBloc.beneficiaries?.entry ?? []).flatMap(({ resource: { id, name } }) => {
    const details = known.get(id);
    if (!details) return [];
    return User.fromMap({
      memberNumber: numberOnPlan(id),
      firstName: displayName(id),
      lastName: toName(name?.[0]?.family ?? ''),
      idNumber: details.getBeneficiaryIdentifier('IDNumber'),
      gender: details.gender,
      emailAddress: details.getEmail('home') ?? details.getEmailAddress(),
      mobileNumber: details.getMobileNumber(),
      dob: details.birthDate,
    });
  });
}

/** Says who a person is, also while the plan can't be read. */
const IDENTITY: readonly string[] = ['uuid', 'userType', 'memberNumber', 'idNumber', 'firstName', 'lastName'];

/**
 * The plan's record of a person, with what the member has changed or added. The phone keeps only that: a copy would hide a
 * new telephone number on the plan.
 */
function updated(person: User, onPlan: User): User {
  const record = onPlan.toMap();
  const entries = Object.entries(removeNullValues(person.toMap()));
  const own = entries.filter(([key, value]) => IDENTITY.includes(key) || value !== record[key]);
  if (own.length < entries.length) void saveUser(User.fromMap(Object.fromEntries(own)));
  return User.fromMap({ ...record, ...Object.fromEntries(own), memberNumber: onPlan.memberNumber });
}

export interface Community {
  people: User[];
  /** Why the plan's dependants could not be loaded; null when they were. */
  trouble: ReturnType<typeof failureReasonIn> | null;
}

function withoutMember(people: readonly User[]): User[] {
  const { primaryUser } = Variables;
  const member = new User({
    idNumber: primaryUser?.idNumber,
    memberNumber: numberOnPlan(MedicalAidBloc.beneficiaryNumber),
  });
  return people.filter((person) => !isSamePerson(person, member));
}

export const CommunityManager = {
  /** The friends added on this phone. Of people on the plan it keeps too little to see a doctor. */
  onPhone: (): User[] => withoutMember(getFamily().filter(({ memberNumber }) => !memberNumber)),

  /** The people added on this phone, then the plan's other dependants. */
  async getCommunity(): Promise<Community> {
    let trouble: Community['trouble'] = null;
    const family = await dependants().catch((error) => {
      void LogUtils.log('add_dependants', error);
      trouble = failureReasonIn(error);
      return [];
    });
    const kept = getFamily().map((person) => {
      const onPlan = family.find((dependant) => isSamePerson(person, dependant));
      if (onPlan) return updated(person, onPlan);
      // Somebody who has left the plan is treated like a friend.
      return trouble ? person : User.fromMap({ ...person.toMap(), memberNumber: null });
    });
    const added = family.filter((dependant) => !kept.some((person) => isSamePerson(person, dependant)));
    return { people: withoutMember([...kept, ...added]), trouble };
  },
};

export const FAMILY_TITLE = 'Friends and family';

/** The dependant code on the card. People outside the plan have none. */
export const codeOf = (person: User): string | null | undefined =>
  person === Variables.primaryUser ? MedicalAidBloc.beneficiaryNumber : person.memberNumber?.split('/')[1];

/** First names. People who share one also get their dependant code, or their surname if they are not on the plan. */
export const firstNames = (people: readonly User[]): string[] =>
  labelsOf(
    people,
    ({ firstName, username }) => toName(firstName ?? username),
    (person) => codeOf(person) || person.lastName || 'friend',
  );

export const fullName = ({ firstName, lastName, username }: User): string =>
  (firstName ? `${firstName} ${lastName ?? ''}`.trim() : username) ?? '';
