import type { BeneficiaryDetails } from '../../../clients/administrator/membership/BeneficiaryDetails';
import { countryCode } from '../../../core/location';
import { logData } from '../../../core/log/usageLog';
import type { MemberNumber } from '../../../core/memberNumber';
import type { User } from '../../../core/models/User';
import { type KeyMap, needed } from '../../../core/records';
import { identity } from '../../../core/session';
import { removeNullValues, toInitials } from '../../../core/utils';
import { configuration, Variables } from '../../../core/Variables';
import { withTimeout } from '../../../core/withTimeout';
import { getCoverage, getCurrentBeneficiaryDetails, MedicalAidBloc } from '../../member';

/** "12345/01" is the dependant 01 of the membership 12345. */
const membershipIn = (memberNumber: MemberNumber | null): string | null => memberNumber?.split('/')[0] || null;

/** A member number without a dependant's code is the member's own. */
const dependantIn = (memberNumber: MemberNumber | null): string | null =>
  memberNumber && (memberNumber.split('/').slice(1).at(-1) ?? identity.dependantCode);

/** The call goes ahead without what the administrator knows, so it waits for that only so long (in milliseconds). */
const TIMEOUT = 5_000;

/** The member who calls, without her password and token. */
function accountHolder(own: BeneficiaryDetails | null, patientId: string | null): KeyMap {
  const { id, password, keloToken, ...member } = needed(Variables.primaryUser, 'primaryUser').toMap();
  const ownNumber = membershipIn(MedicalAidBloc.memberNumber);
  const depCode = identity.dependantCode ?? '';
  return {
    ...member,
    id: patientId ?? (ownNumber && ownNumber + depCode),
    depCode,
    planCode: MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? '',
    title: own?.getPrefix() ?? '',
  };
}

/** The usage log gets no identity numbers. */
function report({ idNumber, accountHolder, ...entry }: KeyMap): void {
  const { idNumber: _, ...holder } = accountHolder as KeyMap;
  void logData('/start-virtual-care', { ...entry, accountHolder: holder });
}

/** What the partner needs: the patient who waits for a doctor, and the member who calls. */
export async function queueEntry(patient: User, practiceNumber: string): Promise<KeyMap> {
  const { firstName, lastName, idNumber, mobileNumber, emailAddress, dob, gender } = patient;
  const { scheme, scheme_locked } = configuration();
  // The whole family has one plan, so the member's own cover will do.
  const loadCoverage = async () => (patient.memberNumber ? getCoverage() : null);
  const [own, coverage] = await Promise.all([
    withTimeout(TIMEOUT, 'virtual_care_member', getCurrentBeneficiaryDetails),
    withTimeout(TIMEOUT, 'virtual_care_cover', loadCoverage),
  ]);
  const memberNumber = membershipIn(patient.memberNumber);
  const depCode = dependantIn(patient.memberNumber);
  const details = depCode === identity.dependantCode ? own : MedicalAidBloc.beneficiaryDetails?.get(depCode);
  const entry = removeNullValues({
    practiceNumber,
    initials: toInitials(`${firstName ?? ''} ${lastName ?? ''}`),
    firstName,
    lastName,
    idNumber,
    mobileNumber,
    emailAddress,
    memberNumber,
    scheme,
    dob,
    username: patient.username ?? emailAddress,
    countryCode: countryCode(),
    keloId: patient.id,
    gender,
    depCode,
    planCode: coverage?.entry[0]?.resource?.grouping?.plan,
    title: scheme_locked ? details?.getPrefix() : null,
    accountHolder: accountHolder(own, memberNumber && memberNumber + (depCode ?? '')),
  });
  report(entry);
  return entry;
}
