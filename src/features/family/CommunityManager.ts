import { orNull } from '../../core/log/orNull';
import { User } from '../../core/models/User';
import { sameMember } from '../../core/session';
import { toSentenceCase } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { UserManagementBloc } from '../accounts';
import { MedicalAidBloc } from '../member';

/** Tells one of the plan's family from another. */
const numberOnPlan = (beneficiaryNumber: string | null): string =>
  `${MedicalAidBloc.memberNumber}/${beneficiaryNumber}`;

/** Two missing numbers are not the same person. */
const isSamePerson = (one: User, other: User): boolean =>
  (Boolean(one.idNumber) && one.idNumber === other.idNumber) ||
  (Boolean(one.memberNumber) && one.memberNumber === other.memberNumber);

/** The signed-in member as one of the plan's family. */
const memberOnPlan = (): User =>
  new User({
    idNumber: Variables.primaryUser?.idNumber,
    memberNumber: numberOnPlan(MedicalAidBloc.beneficiaryNumber),
  });

async function dependants(): Promise<User[]> {
  const { instance } = MedicalAidBloc;
  const known = await instance.getBeneficiaryDetails();
  return (instance.beneficiaries?.entry ?? []).flatMap(({ resource: { id, name } }) => {
    const details = known?.get(id);
    if (!details) return [];
    return User.fromMap({
      memberNumber: numberOnPlan(id),
      firstName: instance.displayName(id),
      lastName: toSentenceCase(name?.[0]?.family ?? ''),
      idNumber: details.getBeneficiaryIdentifier('IDNumber'),
      gender: details.gender,
      emailAddress: details.getEmail('home') ?? details.getEmailAddress(),
      mobileNumber: details.getMobileNumber(),
      dob: details.birthDate,
    });
  });
}

/** The people whom the member looks after. */
export const CommunityManager = {
  /** Those added on this phone, then the dependants on the plan who are not yet among them. */
  async getUsers(): Promise<User[]> {
    const isSameMember = sameMember();
    const community = UserManagementBloc.instance.getFamily();
    const people = [...community, ...(await CommunityManager.addDependants(community))];
    if (!isSameMember()) return [];
    const member = memberOnPlan();
    return people.filter((person) => !isSamePerson(person, member));
  },

  /** The dependants who are not among these people. Without a connection there are none. */
  async addDependants(people: readonly User[]): Promise<User[]> {
    const family = (await orNull('add_dependants', dependants)) ?? [];
    return family.filter((dependant) => !people.some((person) => isSamePerson(person, dependant)));
  },
};

/** What the lists call a person. */
export const displayName = ({ firstName, lastName, username }: User): string =>
  (firstName ? `${firstName} ${lastName ?? ''}`.trim() : username) ?? '';
