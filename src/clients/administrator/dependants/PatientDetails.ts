import { memberNumber } from '../../../core/memberNumber';
import { environment } from '../../../core/platform/environment';
import { type KeyMap, own, record, text } from '../../../core/records';
import { adminTerm, dependantMapping } from './codes';

/** The code of a chosen label, or null if it has none. */
const codeOf = (list: keyof typeof dependantMapping, label: string | null): unknown =>
  own(dependantMapping[list], label ?? '') ?? null;

const coding = (system: string, code: unknown, display: string | null) => ({ system, code, display });

/** A new dependant. Choices are stored as the labels that the member saw. */
export class PatientDetails extends record({
  /** The title. */
  mrMsDr: text,
  name: text,
  surname: text,
  gender: text,
  idNumber: text,
  passportNumber: text,
  dateOfBirth: text,
  /** Of the principal member. */
  memberNumber,
  race: text,
  maritalStatus: text,
  dateOfMarriage: text,
  dateOfAdoption: text,
  /** When the cover begins. */
  startDate: text,
  language: text,
  mobileNumber: text,
  workTelephoneNumber: text,
  homeTelephoneNumber: text,
  emailAddress: text,
  beneficiaryType: text,
  relationshipType: text,
  nominatedGPName: text,
  nominatedGPPractiveNumber: text,
  secondNominatedGPName: text,
  secondNominatedGPPractiveNumber: text,
  physicalAddressLine1: text,
  physicalAddressLine2: text,
  physicalAddressCity: text,
  physicalAddressPostalCode: text,
  postalAddressLine1: text,
  postalAddressLine2: text,
  postalAddressCity: text,
  postalAddressPostalCode: text,
  physicalAddressDistrict: text,
  postalAddressDistrict: text,
  physicalAddressCountry: text,
  postalAddressCountry: text,
}) {
  toPatient(): KeyMap {
    return {
      resourceType: 'Patient',
      extension: [{ url: adminTerm('race'), valueCode: codeOf('raceMap', this.race) }],
      identifier: this.identifiers,
      active: true,
      name: [{ use: 'official', family: this.surname, given: [this.name], prefix: [this.mrMsDr] }],
      telecom: [
        { system: 'phone', value: this.mobileNumber, use: 'mobile' },
        { system: 'phone', value: this.homeTelephoneNumber, use: 'home' },
        { system: 'phone', value: this.workTelephoneNumber, use: 'work' },
        { system: 'email', value: this.emailAddress, use: 'home' },
      ],
      gender: codeOf('genderMap', this.gender),
      birthDate: this.dateOfBirth,
      deceasedBoolean: false,
      address: [this.addressOf('physical'), this.addressOf('postal')],
      maritalStatus: {
        extension: [{ url: adminTerm('marriage-date'), valueDate: this.dateOfMarriage }],
        coding: [
          coding(adminTerm('maritalStatus'), codeOf('maritalStatusMap', this.maritalStatus), this.maritalStatus),
        ],
      },
      contact: [
        {
          extension: [{ url: adminTerm('adoption-date'), valueDate: this.dateOfAdoption }],
          relationship: [{ coding: this.relationship }],
          period: { start: this.startDate },
        },
      ],
      communication: [
        {
          language: {
            coding: [coding('urn:hl7-org:sid/iso-639', codeOf('languageCodeMap', this.language), this.language)],
          },
        },
      ],
      generalPractitioner: [
        doctor('Nominated', this.nominatedGPName, this.nominatedGPPractiveNumber),
        doctor('Secondary', this.secondNominatedGPName, this.secondNominatedGPPractiveNumber),
      ],
    };
  }

  private get identifiers() {
    const identifier = (kind: string, value: string | null) => ({ type: { text: kind }, value });
    return [
      this.idNumber === null ? null : identifier('MembershipNumber', this.memberNumber),
      this.passportNumber === null ? null : identifier('PassportNumber', this.passportNumber),
      identifier('IDNumber', this.idNumber),
    ];
  }

  private get relationship() {
    const { beneficiaryType, relationshipType } = this;
    return [
      coding(adminTerm('beneficiaryType'), codeOf('beneficiaryTypeMap', beneficiaryType), beneficiaryType),
      coding(adminTerm('relationshipType'), codeOf('relationshipTypeMap', relationshipType), relationshipType),
    ];
  }

  private addressOf(type: 'physical' | 'postal') {
    const line1 = this[`${type}AddressLine1`];
    return line1 === null
      ? null
      : {
          use: 'home',
          type,
          line: [line1, this[`${type}AddressLine2`]],
          city: this[`${type}AddressCity`],
          district: this[`${type}AddressDistrict`],
          postalCode: this[`${type}AddressPostalCode`],
          country: this[`${type}AddressCountry`],
        };
  }
}

const doctor = (type: 'Nominated' | 'Secondary', name: string | null, practiceNumber: string | null) =>
  name === null
    ? null
    : {
        extension: [{ url: `${environment.adminExtensionBase}/fhir/v3/practitioner#type`, valueString: type }],
        identifier: { system: `${environment.practiceNumberSystemBase}/bhf_global`, value: practiceNumber },
        display: name,
      };
