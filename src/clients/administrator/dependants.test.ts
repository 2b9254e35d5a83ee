import type { DependantCode } from '../../core/memberNumber';
import { testOperations } from '../__mocks__/operations';
import { signedIn } from './__mocks__/signedIn';
import { addNewDependant, removeDependant, uploadVeltDocuments } from './dependants';
import { ConditionsDetails } from './dependants/ConditionsDetails';
import { PatientDetails } from './dependants/PatientDetails';
import { PreviousCoverDetails } from './dependants/PreviousCoverDetails';

const NOW = '2026-05-04T00:30:00.000';
const ADMIN = 'http://fhir/fhir/v3/admin#';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
  signedIn();
});
afterEach(() => jest.useRealTimers());

const child = () =>
  new PatientDetails({
    mrMsDr: 'Miss',
    name: 'Zinhle',
    surname: 'Mokwena',
    gender: 'Female',
    idNumber: '2604300000000',
    passportNumber: '',
    dateOfBirth: '2026-04-30',
    memberNumber: '1',
    race: 'Unknown',
    maritalStatus: '',
    startDate: '2026-04-30',
    language: 'Sepedi',
    mobileNumber: '0820000000',
    beneficiaryType: 'Child Dependant',
    relationshipType: 'Foster child',
    nominatedGPName: 'Dr L Dube',
    nominatedGPPractiveNumber: '0145678',
    postalAddressLine1: 'PO Box 12',
    postalAddressDistrict: '1234',
    postalAddressCountry: 'ZA',
  });

const condition = () =>
  ConditionsDetails.fromMap({
    patientDisplayName: 'Zinhle',
    clinicalStatus: 'active',
    questions: [{ questionCode: '74', questionDisplayName: 'Anything else?' }],
    conditions: [{ conditionCode: '772', conditionDisplay: 'Asthma' }],
  });

testOperations({
  addNewDependant: {
    call: () =>
      addNewDependant({
        patientDetails: child(),
        conditionsDetails: [condition()],
        previousCover: new PreviousCoverDetails({
          previousScheme: 'Marula Health',
          previousMemberNumber: 'M7',
          previousCoverStartDate: '2020-01-01',
          previousCoverEndDate: '2026-04-30',
        }),
      }),
    sends: 'POST https://admin/memberships/TSY/1/beneficiaries/add',
    body: {
      resourceType: 'Bundle',
      meta: { versionId: '1.0', lastUpdated: NOW, security: [{ system: `${ADMIN}source`, code: 'P' }] },
      type: 'transaction',
      entry: [
        {
          resource: {
            resourceType: 'Patient',
            extension: [{ url: `${ADMIN}race`, valueCode: 'U' }],
            identifier: [
              { type: { text: 'MembershipNumber' }, value: '1' },
              { type: { text: 'PassportNumber' }, value: '' },
              { type: { text: 'IDNumber' }, value: '2604300000000' },
            ],
            active: true,
            name: [{ use: 'official', family: 'Mokwena', given: ['Zinhle'], prefix: ['Miss'] }],
            telecom: [
              { system: 'phone', value: '0820000000', use: 'mobile' },
              { system: 'phone', use: 'home' },
              { system: 'phone', use: 'work' },
              { system: 'email', use: 'home' },
            ],
            gender: 'female',
            birthDate: '2026-04-30',
            deceasedBoolean: false,
            address: [{ use: 'home', type: 'postal', line: ['PO Box 12'], district: '1234', country: 'ZA' }],
            maritalStatus: {
              extension: [{ url: `${ADMIN}marriage-date` }],
              coding: [{ system: `${ADMIN}maritalStatus`, display: '' }],
            },
            contact: [
              {
                extension: [{ url: `${ADMIN}adoption-date` }],
                relationship: [
                  {
                    coding: [
                      { system: `${ADMIN}beneficiaryType`, code: 'CDEP', display: 'Child Dependant' },
                      { system: `${ADMIN}relationshipType`, code: 'FCHI', display: 'Foster child' },
                    ],
                  },
                ],
                period: { start: '2026-04-30' },
              },
            ],
            communication: [
              { language: { coding: [{ system: 'urn:hl7-org:sid/iso-639', code: 'NSO', display: 'Sepedi' }] } },
            ],
            generalPractitioner: [
              {
                extension: [{ url: 'http://fhir/fhir/v3/practitioner#type', valueString: 'Nominated' }],
                identifier: { system: 'http://practices/bhf_global', value: '0145678' },
                display: 'Dr L Dube',
              },
            ],
          },
        },
        {
          resource: {
            resourceType: 'Condition',
            clinicalStatus: 'active',
            category: [
              {
                coding: [
                  { system: 'http://fhir/fhir/v3/condition#question-code', code: '74', display: 'Anything else?' },
                ],
              },
            ],
            code: {
              coding: [{ system: 'http://fhir/fhir/v3/condition#condition-code', code: '772', display: 'Asthma' }],
            },
            subject: { display: 'Zinhle' },
            asserter: { reference: '/fhir/v3/practitioners/HLV/locate?practiceNo=' },
          },
        },
        {
          resource: {
            resourceType: 'Coverage',
            id: 'M7',
            period: { start: '2020-01-01', end: '2026-04-30' },
            grouping: { groupDisplay: 'Marula Health' },
          },
        },
      ],
    },
    reply: { Response: { status: 200, referenceNo: 100001 } },
    gives: { status: 'accepted', message: '100001' },
  },
  removeDependant: {
    call: () => removeDependant('02', 'Due to divorce', '2026-05-31'),
    sends: 'POST https://admin/memberships/TSY/1/beneficiaries/terminate',
    body: {
      resourceType: 'Task',
      id: null,
      meta: { versionId: '1', lastUpdated: NOW },
      identifier: [
        { type: { text: 'MembershipNumber' }, value: '1' },
        { type: { text: 'BeneficiaryNumber' }, value: '02' },
      ],
      status: 'requested',
      statusReason: {
        extension: [{ url: `${ADMIN}terminationReasonDate`, valueDate: '2026-05-31' }],
        coding: [{ system: `${ADMIN}terminationReason`, code: 'LEFT' }],
      },
      intent: 'proposal',
      executionPeriod: { start: '2026-05-31' },
    },
    reply: { Response: { resultCode: 200, description: 'Accepted' } },
    gives: { status: 'accepted', message: 'Accepted' },
  },
  uploadVeltDocuments: {
    call: () =>
      uploadVeltDocuments('0&0' as DependantCode, [
        { name: 'birth.pdf', extension: 'pdf', mime: 'application/pdf', bytes: Uint8Array.of(37, 80) },
      ]),
    sends: 'POST https://admin/memberships/TSY/1/documents?dependantNumber=0%260',
    body: {
      resourceType: 'Bundle',
      meta: { versionId: '1', lastUpdated: NOW },
      type: 'collection',
      entry: [
        { resource: { resourceType: 'Binary', id: 'birth.pdf', contentType: 'application/pdf', content: 'JVA=' } },
      ],
    },
    reply: { Response: { resultCode: 422, description: 'Too large' } },
    gives: { status: 'refused', message: 'Too large' },
  },
});
