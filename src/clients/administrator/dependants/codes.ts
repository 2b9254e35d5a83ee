import { environment } from '../../../core/platform/environment';

/** The full name of one of the administrator's own terms. */
export const adminTerm = (name: string): string => `${environment.adminExtensionBase}/fhir/v3/admin#${name}`;

/** The administrator's codes for the member's choices, in the order in which they are shown. */
export const dependantMapping = {
  raceMap: { Black: 'B', Coloured: 'C', Asian: 'A', White: 'W', Unknown: 'U' },
  genderMap: { Female: 'female', Male: 'male' },
  maritalStatusMap: { Married: 'M', Single: 'S', Divorced: 'D', Widow: 'W', Cohabiting: 'C' },
  languageCodeMap: {
    Afrikaans: 'AFR',
    English: 'ENG',
    Zulu: 'ZUL',
    Xhosa: 'XHO',
    Ndebele: 'NDA',
    Siswati: 'SWA',
    Sepedi: 'NSO',
    Sesotho: 'SSO',
    Tswana: 'TSW',
    Tsonga: 'TSO',
    Foreign: 'FOR',
    Venda: 'VEN',
    Unknown: 'UNK',
  },
  relationshipTypeMap: {
    Spouse: 'SPO',
    'Divorced spouse': 'DSPO',
    'Common Law Spouse (Life partner/boyfriend/girlfriend)': 'CLSPO',
    Parent: 'PAR',
    'Mother or Father in law': 'OTHER',
    'Sibling (brother or sister)': 'SIB',
    'Other Dependant or Relative (Adult)': 'OTHER',
    'Biological child': 'CHI',
    Stepchild: 'CHI',
    'Foster child': 'FCHI',
    'Legally adopted child': 'CHI',
    'Sibling (Child)': 'SIB',
    Grandchild: 'GCHI',
    'Other Dependant or Relative (Child)': 'OTHER',
  },
  beneficiaryTypeMap: { 'Adult Dependant': 'ADEP', 'Child Dependant': 'CDEP' },
} as const;

/** The reasons for leaving a membership, in the order in which they are shown. */
export const terminationReasonMap = {
  'Due to divorce': 'LEFT',
  'Dependant passed away': 'DEC',
  'Moved to another medical aid': 'JSCH',
  'Dependant joining as main member': 'MAINM',
  'Other reason': 'LEFT',
} as const;

export type TerminationReason = keyof typeof terminationReasonMap;
