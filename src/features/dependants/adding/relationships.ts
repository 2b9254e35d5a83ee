import type { DependantAnswers, Relationship } from './DependantAnswers';
import { type DocumentKey, documents, type Upload } from './documents';

export type Proof = Upload | 'marriageCertificate' | 'divorceDecree';

interface Kind {
  isChild: boolean;
  /** The documents that she needs and those that she may need, as the wizard lists them at its start. */
  required: readonly DocumentKey[];
  other: readonly DocumentKey[];
  /** The proofs of the relationship that she is asked for, each on a page of its own. */
  proofs: readonly Proof[];
  /** The cover starts on this day if it is recent. Null if it always starts on the first of a month. */
  startsOn: 'dateOfBirth' | 'dateOfAdoption' | null;
}

const other = ['enrollmentletter', 'proofOfDisability'] as const;
const adult = { isChild: false, other, startsOn: null };
const child = { isChild: true, other, startsOn: null };

/** Everything that depends on the relationship, in the order of the choices. */
export const relationships: Readonly<Record<Relationship, Kind>> = {
  Spouse: {
    ...adult,
    required: ['proofOfIdentity'],
    other: ['affidavit', 'marriageCertificate'],
    proofs: ['marriageCertificate'],
  },
  'Divorced spouse': { ...adult, required: ['proofOfIdentity', 'divorceDecree'], proofs: ['divorceDecree'] },
  'Common Law Spouse (Life partner/boyfriend/girlfriend)': {
    ...adult,
    required: ['proofOfIdentity', 'affidavit'],
    proofs: ['affidavit'],
  },
  Parent: { ...adult, required: ['proofOfIdentity'], proofs: ['affidavit'] },
  'Mother or Father in law': { ...adult, required: ['proofOfIdentity', 'affidavit'], proofs: ['affidavit'] },
  'Sibling (brother or sister)': { ...adult, required: ['proofOfIdentity', 'affidavit'], proofs: ['affidavit'] },
  'Other Dependant or Relative (Adult)': {
    ...adult,
    required: ['proofOfIdentity', 'affidavit'],
    proofs: ['affidavit'],
  },
  'Biological child': {
    ...child,
    required: ['birthCertificate'],
    proofs: ['birthCertificate'],
    startsOn: 'dateOfBirth',
  },
  Stepchild: { ...child, required: ['affidavit', 'birthCertificate'], proofs: ['birthCertificate'] },
  'Foster child': {
    ...child,
    required: ['birthCertificate', 'proofOfFosterCare'],
    proofs: ['birthCertificate', 'proofOfFosterCare'],
  },
  'Legally adopted child': {
    ...child,
    required: ['birthCertificate', 'proofOfAdoption'],
    proofs: ['birthCertificate', 'proofOfAdoption'],
    startsOn: 'dateOfAdoption',
  },
  'Sibling (Child)': { ...child, required: ['birthCertificate'], proofs: ['birthCertificate'] },
  Grandchild: {
    ...child,
    required: ['affidavit', 'birthCertificate'],
    proofs: ['birthCertificate', 'proofOfAdoption'],
  },
  'Other Dependant or Relative (Child)': {
    ...child,
    required: ['affidavit', 'birthCertificate'],
    proofs: ['birthCertificate', 'affidavit'],
  },
};

/** Undefined until she has chosen the relationship. */
export const relationshipOf = ({ relationshipType }: Partial<DependantAnswers>): Kind | undefined =>
  relationshipType && relationships[relationshipType];

export function getExpectedDocuments(relationship: Relationship): { required: string[]; other: string[] } {
  const { required, other } = relationships[relationship];
  const namesOf = (some: readonly DocumentKey[]) => some.map((document) => documents[document].documentName);
  return { required: namesOf(required), other: namesOf(other) };
}
