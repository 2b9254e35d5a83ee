import { LogUtils } from '../../core/log/LogUtils';
import { User } from '../../core/models/User';
import { toSentenceCase } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { labelsOf } from '../../forms/byLabel';
import { troubleIn } from '../../kit/Load';
import { getFamily } from '../accounts';
import { getBeneficiaryDetails, MedicalAidBloc, displayName as nameOnPlan } from '../member';

/** Tells one of the plan's family from another. */
const numberOnPlan = (beneficiaryNumber: string | null): string =>
  `${MedicalAidBloc.memberNumber}/${beneficiaryNumber}`;

/** Two missing numbers are not the same person. */
export const isSamePerson = (one: User, other: User): boolean =>
  (Boolean(one.uuid) && one.uuid === other.uuid) ||
  (Boolean(one.idNumber) && one.idNumber === other.idNumber) ||
  (Boolean(one.memberNumber) && one.memberNumber === other.memberNumber);

/** The signed-in member as one of the plan's family. */
const memberOnPlan = (): User =>
  new User({
    idNumber: Variables.primaryUser?.idNumber,
    memberNumber: numberOnPlan(MedicalAidBloc.beneficiaryNumber),
  });

async function dependants(): Promise<User[]> {
  const known = await getBeneficiaryDetails();
  return (MedicalAidBloc.beneficiaries?.entry ?? []).flatMap(({ resource: { id, name } }) => {
    const details = known.get(id);
    if (!details) return [];
    return User.fromMap({
      memberNumber: numberOnPlan(id),
      firstName: nameOnPlan(id),
      lastName: toSentenceCase(name?.[0]?.family ?? ''),
      idNumber: details.getBeneficiaryIdentifier('IDNumber'),
      gender: details.gender,
      emailAddress: details.getEmail('home') ?? details.getEmailAddress(),
      mobileNumber: details.getMobileNumber(),
      dob: details.birthDate,
    });
  });
}

export interface Community {
  people: User[];
  /** Why the dependants on the plan may be missing among them, in a word; null when they are not. */
  trouble: ReturnType<typeof troubleIn> | null;
}

/** The people whom the member looks after. */
export const CommunityManager = {
  /** Those added on this phone, then the dependants on the plan who are not yet among them. */
  async getCommunity(): Promise<Community> {
    const kept = getFamily();
    let trouble: Community['trouble'] = null;
    const family = await dependants().catch((error) => {
      void LogUtils.log('add_dependants', error);
      trouble = troubleIn(error);
      return [];
    });
    const added = family.filter((dependant) => !kept.some((person) => isSamePerson(person, dependant)));
    const member = memberOnPlan();
    return { people: [...kept, ...added].filter((person) => !isSamePerson(person, member)), trouble };
  },

  getUsers: async (): Promise<User[]> => (await CommunityManager.getCommunity()).people,
};

export const TITLE = 'Friends and family';

/** The code on the card. Whoever is not on the plan has none. */
export const codeOf = (person: User): string | null | undefined =>
  person === Variables.primaryUser ? MedicalAidBloc.beneficiaryNumber : person.memberNumber?.split('/')[1];

/** The first name of each. Father and son may share one: then each has the code too, and a friend the surname. */
export const firstNames = (people: readonly User[]): string[] =>
  labelsOf(
    people,
    ({ firstName, username }) => toSentenceCase(firstName ?? username),
    (person) => codeOf(person) || person.lastName || 'friend',
  );

/** What the lists call a person. */
export const displayName = ({ firstName, lastName, username }: User): string =>
  (firstName ? `${firstName} ${lastName ?? ''}`.trim() : username) ?? '';
