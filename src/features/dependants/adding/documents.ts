import { dependantMapping } from '../../../clients/administrator/dependants/codes';
import type { Relationship } from './Answers';

/** In the order on the page. */
export const relationships = Object.keys(dependantMapping.relationshipTypeMap) as Relationship[];
export const FIRST_CHILD = relationships.indexOf('Biological child');

const adults = relationships.slice(0, FIRST_CHILD);
const children = relationships.slice(FIRST_CHILD);
const allButSpouse = relationships.filter((relationship) => relationship !== 'Spouse');

interface ExpectedDocument {
  documentName: string;
  /** The heading of the upload page. */
  documentDescription: string;
  /** Required for these relationships. */
  requiredTags?: readonly Relationship[];
  /** May be needed for these relationships. */
  tags?: readonly Relationship[];
}

export const documents = {
  proofOfIdentity: {
    documentName: 'Proof of identity',
    documentDescription: 'Please upload a copy of your ID or Passport',
    requiredTags: adults,
  },
  affidavit: {
    documentName: 'Proof of relationship (affidavit)',
    documentDescription: 'Please upload proof of your relationship with your dependant',
    requiredTags: [
      'Grandchild',
      'Common Law Spouse (Life partner/boyfriend/girlfriend)',
      'Mother or Father in law',
      'Sibling (brother or sister)',
      'Other Dependant or Relative (Adult)',
      'Stepchild',
      'Other Dependant or Relative (Child)',
    ],
    tags: ['Spouse'],
  },
  birthCertificate: {
    documentName: 'Birth certificate',
    documentDescription: "Please upload your dependant's birth certificate",
    requiredTags: children,
  },
  proofOfFosterCare: {
    documentName: 'Proof of foster care',
    documentDescription: 'Please upload proof of foster care',
    requiredTags: ['Foster child'],
  },
  proofOfAdoption: {
    documentName: 'Proof of adoption',
    documentDescription: 'Please provide adoption details',
    requiredTags: ['Legally adopted child'],
  },
  marriageCertificate: {
    documentName: 'Marriage certificate',
    documentDescription: 'Please provide a marriage certificate',
    tags: ['Spouse'],
  },
  divorceDecree: {
    documentName: 'Divorce decree',
    documentDescription: 'Please upload a divorce decree',
    requiredTags: ['Divorced spouse'],
  },
  enrollmentletter: {
    documentName: 'Student letter of enrolment',
    documentDescription: 'Please upload your student letter of enrolment',
    tags: allButSpouse,
  },
  proofOfDisability: {
    documentName: 'Proof of disability',
    documentDescription: 'Please upload proof of disability',
    tags: allButSpouse,
  },
} as const satisfies Record<string, ExpectedDocument>;

export function getExpectedDocuments(relationship: Relationship): { required: string[]; other: string[] } {
  const all: ExpectedDocument[] = Object.values(documents);
  const namesBy = (list: 'requiredTags' | 'tags') =>
    all.filter((document) => document[list]?.includes(relationship)).map(({ documentName }) => documentName);
  return { required: namesBy('requiredTags'), other: namesBy('tags') };
}
