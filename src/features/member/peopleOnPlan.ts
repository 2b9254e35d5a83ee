import type { DependantCode, MemberNumber } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { toName } from '../../core/utils';
import { displayName } from './family';
import { MedicalAidBloc } from './MedicalAidBloc';

/** The family shares one member number, so the beneficiary number is added. */
export const numberOnPlan = (beneficiaryNumber: DependantCode | null) =>
  `${MedicalAidBloc.memberNumber}/${beneficiaryNumber}` as MemberNumber;

/** The people on the plan, by the administrator's last answer. Empty before the first one. */
export const peopleOnPlan = (): User[] =>
  (MedicalAidBloc.beneficiaries?.entry ?? []).flatMap(({ resource: { id, name } }) => {
    const details = MedicalAidBloc.beneficiaryDetails?.get(id);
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
