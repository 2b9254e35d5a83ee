import { reportFailure } from '../../clients/call';
import type { DependantCode, MemberNumber } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { toName } from '../../core/utils';
import { isMember } from '../../core/Variables';
import { displayName, getBeneficiaryDetails, identify, MedicalAidBloc } from '../member';

/** The family shares one member number, so the beneficiary number is added. */
export const numberOnPlan = (beneficiaryNumber: DependantCode | null) =>
  `${MedicalAidBloc.memberNumber}/${beneficiaryNumber}` as MemberNumber;

export async function getPeopleOnPlan(): Promise<User[]> {
  if (!isMember()) return [];
  // `identify`: else the member could be listed among her own dependants.
  const [known] = await reportFailure('add_dependants', Promise.all([getBeneficiaryDetails(), identify()]));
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
