import { getBeneficiaryDetails } from '../../clients/administrator/membership';
import type { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import { getBeneficiariesV2 } from '../../clients/product/membership';
import type { Beneficiary } from '../../clients/product/membership/BeneficiariesV2';
import { dayOfMoment } from '../../core/days';
import { CallFailure } from '../../core/http/http';
import { type DependantCode, type Holder, PRINCIPAL } from '../../core/memberNumber';
import { identity } from '../../core/session';
import { shareInFlight } from '../../core/shareInFlight';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from './MedicalAidBloc';

const requestPeople = shareInFlight(getBeneficiariesV2);

/** Whether somebody without an identity number, as with a passport, has the signed-in member's address and birthday. */
function isAlike({ idNumber, birthDate, contacts: { email } }: Beneficiary): boolean {
  const { dob, emailAddress } = Variables.primaryUser ?? {};
  if (idNumber || !birthDate || !dob || !emailAddress) return false;
  const addresses = [email.home, email.work].map((address) => address?.toLowerCase());
  return addresses.includes(emailAddress.toLowerCase()) && dayOfMoment(birthDate) === dayOfMoment(dob);
}

/** Finds the signed-in person in the family. A sign-in by e-mail address doesn't tell her dependant code. */
export async function findPerson(): Promise<Beneficiary | null> {
  const { beneficiaries } = await requestPeople();
  const { dependantCode } = identity;
  const idNumber = Variables.primaryUser?.idNumber;
  const isOwn = (person: Beneficiary) =>
    dependantCode ? person.beneficiaryNumber === dependantCode : idNumber && person.idNumber === idNumber;
  // Twins may be alike.
  const alike = dependantCode ? [] : beneficiaries.filter(isAlike);
  const own = beneficiaries.find(isOwn) ?? (alike.length === 1 ? alike[0] : null) ?? null;
  if (own) identity.dependantCode = own.beneficiaryNumber;
  return own;
}

/** The signed-in person's dependant code; null only if she is not in the family's list. */
export async function identify(): Promise<DependantCode | null> {
  return identity.dependantCode ?? (await findPerson())?.beneficiaryNumber ?? null;
}

/** The same, for requests that need a number. Rejects without one. */
export async function getBeneficiaryNumber(): Promise<DependantCode> {
  const number = await identify();
  if (!number) throw new CallFailure('not found');
  return number;
}

/** Her place in the scheme, for changes that have to name her. Rejects while it is unknown. */
export async function getHolder(): Promise<Holder> {
  const { memberNumber } = MedicalAidBloc;
  if (!memberNumber) throw new CallFailure('not found');
  return { memberNumber, dependantCode: await getBeneficiaryNumber() };
}

/** Rejects while the answer is unknown: that is not a "no". */
export async function isPrimaryMember(): Promise<boolean> {
  return (await identify()) === PRINCIPAL;
}

/** The signed-in person's record at the administrator. */
export async function getCurrentBeneficiaryDetails(): Promise<BeneficiaryDetails> {
  return MedicalAidBloc.currentBeneficiaryDetails ?? resetCurrentUser();
}

/** Reloads that record. */
export async function resetCurrentUser(): Promise<BeneficiaryDetails> {
  const details = await getBeneficiaryDetails(await getBeneficiaryNumber());
  MedicalAidBloc.currentBeneficiaryDetails = details;
  return details;
}
