import type { dependantMapping } from '../../../clients/administrator/dependants/codes';
import type { TownInfo } from '../../../clients/administrator/membership/VeltLocation';
import type { Day } from '../../../core/days';
import type { PickedFile } from '../../../forms/blocks/PickedFile';

export type Relationship = keyof typeof dependantMapping.relationshipTypeMap;

/** The answers in the order of the pages. */
export interface DependantAnswers {
  relationshipType: Relationship;

  idNumber: string;
  title: string;
  name: string;
  surname: string;
  race: string;
  gender: string;
  dateOfBirth: Day;
  language: string;
  proofOfIdentity: PickedFile | null;

  workEmail: string;
  emailAddress: string;
  workTelephoneNumber: string;
  mobileNumber: string;
  physicalTown: TownInfo | null;
  physicalAddressLine2: string;
  /** "Same as above": post goes to the physical address. */
  isPostalSame: boolean;
  postalTown: TownInfo | null;
  postalAddressLine2: string;

  hasPreviousCover: boolean;
  previousScheme: string;
  previousMemberNumber: string;
  previousCoverStartDate: Day;
  previousCoverEndDate: Day;

  isTreated: boolean;
  medicalConditions: readonly string[];

  isMarried: boolean;
  dateOfMarriage: Day;
  marriageCertificate: PickedFile | null;

  dateOfDivorce: Day;
  divorceDecree: PickedFile | null;

  birthCertificate: PickedFile | null;
  proofOfAdoption: PickedFile | null;
  dateOfAdoption: Day;
  proofOfFosterCare: PickedFile | null;
  affidavit: PickedFile | null;

  /** Whether the plan wants to know the dependant's doctor. */
  asksForDoctor: boolean;
  primaryDoctor: string;
  secondaryDoctor: string;

  isStudent: boolean;
  enrollmentletter: PickedFile | null;

  isDisabled: boolean;
  proofOfDisability: PickedFile | null;
}
