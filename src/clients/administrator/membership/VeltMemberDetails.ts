import { localTime } from '../../../core/dates';
import { dependantCode, type Holder, memberNumber } from '../../../core/memberNumber';
import { flag, type KeyMap, record, text, type Values } from '../../../core/records';
import type { AddressKind, BeneficiaryDetails } from './BeneficiaryDetails';

/** The profile editor names its form fields by these keys. */
const fields = {
  membershipNumber: memberNumber,
  beneficiaryNumber: dependantCode,
  mobilePhone: text,
  homePhone: text,
  workPhone: text,
  homeEmail: text,
  workEmail: text,
  homePhysicalAddressline1: text,
  homePostalAddressCity: text,
  homePhysicalPostalCode: text,
  homePostalAddressLine1: text,
  homePostalCode: text,
  /** District of the physical address. */
  suburb: text,
  postalSuburb: text,
  /** City of the physical address. */
  homeCity: text,
  isActive: flag,
  homePhysicalTownCode: text,
  homePostalTownCode: text,
};

type Contacts = Partial<Values<typeof fields>>;

function contactsOf(details: BeneficiaryDetails): Contacts {
  const physical = details.getAddress('physical');
  const postal = details.getAddress('postal');
  return {
    membershipNumber: details.getBeneficiaryIdentifier('MembershipNumber'),
    beneficiaryNumber: details.getBeneficiaryIdentifier('BeneficiaryNumber'),
    mobilePhone: details.getPhone('mobile'),
    workPhone: details.getPhone('work'),
    homePhone: details.getPhone('home'),
    homeEmail: details.getEmail('home'),
    workEmail: details.getEmail('work'),
    homePhysicalAddressline1: physical?.line?.[0] ?? null,
    homeCity: physical?.city ?? null,
    homePhysicalPostalCode: physical?.postalCode ?? null,
    suburb: physical?.district ?? null,
    postalSuburb: postal?.district ?? null,
    homePostalAddressLine1: postal?.line?.[0] ?? null,
    homePostalCode: postal?.postalCode ?? null,
    homePostalAddressCity: postal?.city ?? null,
    isActive: details.active,
  };
}

/** The common part of every change to a member's record. The administrator finds the record by the member number. */
function patient({ memberNumber, dependantCode }: Holder): KeyMap {
  return {
    resourceType: 'Patient',
    id: memberNumber,
    meta: { versionId: '1', lastUpdated: localTime() },
    identifier: [
      { type: { text: 'MembershipNumber' }, value: memberNumber },
      { type: { text: 'BeneficiaryNumber' }, value: dependantCode },
    ],
  };
}

const addressUpdate =
  (type: AddressKind) =>
  (holder: Holder, addressLine1: string | null, postalCode: string | null, townCode: string | null): KeyMap => ({
    ...patient(holder),
    address: [{ use: 'home', type, line: [addressLine1], district: townCode, postalCode }],
  });

/** A beneficiary's contact details and addresses as one flat record, to show and edit. */
export class VeltMemberDetails extends record(fields) {
  /** The administrator's values replace the given ones. */
  constructor({ beneficiaryDetails, ...values }: Contacts & { beneficiaryDetails?: BeneficiaryDetails } = {}) {
    super(beneficiaryDetails ? { ...values, ...contactsOf(beneficiaryDetails) } : values);
  }

  static readonly updateUserPhysicalAddressDetailsAdaptor = addressUpdate('physical');

  static readonly updateUserPostalAddressDetailsAdaptor = addressUpdate('postal');

  static updateUserEmailAdaptor(holder: Holder, email: string): KeyMap {
    return { ...patient(holder), active: true, telecom: [{ system: 'email', value: email, use: 'home' }] };
  }
}
