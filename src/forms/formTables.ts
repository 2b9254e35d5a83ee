import { Constants } from '../core/Constants';
import { twoDigits } from '../core/days';
import type { FormEntry } from '../core/models/FormEntry';
import { getString } from '../core/Variables';

/** Created on first use, because the texts come with the configuration. */
function once<T>(make: () => T): () => T {
  let made: T | undefined;
  return () => {
    made ??= make();
    return made;
  };
}

/** The kinds of account that the form offers, with the administrator's codes. */
export const accountTypes = { 'Savings Account': 'SAVINGS', 'Current Account': 'CURRENT' };

/** The fields that the forms share. */
const formFields = once(() => {
  const text = getString();
  return {
    name: { name: 'firstName', label: text.firstName, hint: text.enterFirstName, type: 'name' },
    lastName: { name: 'lastName', label: text.lastName, hint: text.enterLastName, type: 'surname' },
    mobileNumber: { name: 'mobileNumber', label: text.mobileNumber, hint: text.enterMobileNumber, type: 'phoneNumber' },
    emailAddress: { name: 'emailAddress', label: text.emailAddress, hint: text.enterYourEmailAddress, type: 'email' },
    gender: {
      name: 'gender',
      label: text.gender,
      hint: text.areYouMaleOrFemale,
      type: 'gender',
      options: [text.male, text.female],
    },
    dob: { name: 'dob', label: text.dateOfBirth, hint: text.dateOfBirth, type: 'date' },
    idNumber: { name: 'idNumber', label: text.idPassportNumber, hint: text.enterIdOrPassportNumber, type: 'freeText' },
    medicalAid: { name: 'schemeName', label: 'Medical aid', hint: text.selectYourMedicalAid, type: 'organisation' },
    memberNumber: {
      name: 'memberNumber',
      label: text.medicalAidNumber,
      hint: text.medicalAidNumber,
      type: 'alphaNumeric',
    },
    dependantCode: {
      name: 'dependantCode',
      label: 'Dependant code',
      hint: 'Enter Dependant code',
      type: 'text',
      options: Array.from({ length: 11 }, (_, code) => twoDigits(code)),
    },
    username: { name: 'username', label: text.username, hint: text.enterUsername, type: 'freeText' },
    password1: { name: 'password1', label: text.password, hint: text.createPassword, type: 'password' },
    password2: { name: 'password2', label: text.confirmPassword, hint: text.confirmPassword, type: 'password' },
    otp: { name: 'otp', label: 'OTP', hint: text.enterTheOneTimePin, type: 'number' },
    search: { name: 'text', label: text.search, hint: text.trySearchingBp, type: 'text' },
    message: { name: 'message', label: text.message, hint: 'Type here', type: 'text' },
    contactRelationship: {
      name: 'relationship',
      label: text.relationship,
      hint: text.relationshipWithContact,
      type: 'text',
      options: [
        'Spouse',
        'Mom',
        'Dad',
        'Brother',
        'Son',
        'Daughter',
        'Sister',
        'Friend',
        'Aunt',
        'Nephew',
        'Cousin',
        'Colleague',
        'Other',
      ],
    },
    accountHolderName: {
      name: 'accountHolderName',
      label: 'Account holder name',
      hint: 'Account holder name',
      type: 'multiText',
    },
    bankName: {
      name: 'bankName',
      label: 'Bank name',
      hint: 'Bank name',
      type: 'text',
      // A getter, because the wallet may replace the list later.
      get options() {
        return Constants.banksList;
      },
    },
    accountNumber: { name: 'accountNumber', label: 'Account number', hint: 'Account number', type: 'number' },
    branchCode: { name: 'branchCode', label: 'Branch code', hint: 'Branch code', type: 'number' },
    accountType: {
      name: 'accountType',
      label: 'Account type',
      hint: 'Account type',
      type: 'accountType',
      options: Object.keys(accountTypes),
    },
  } as const satisfies Record<string, FormEntry>;
});

/** The fields of each form, in order. */
export const formTables = once(() => {
  const f = formFields();
  const person = [f.name, f.lastName, f.mobileNumber, f.emailAddress];
  const details = [...person, f.gender, f.dob];
  const account = [f.username, f.password1, f.password2];
  return {
    login: [f.emailAddress, f.password1],
    usernameLogin: [f.username, f.dependantCode, f.password1],
    reset: [f.idNumber, f.mobileNumber, f.emailAddress],
    editPassword: [f.password1, f.password2],
    register1: [...details, f.idNumber, f.medicalAid, f.memberNumber, ...account],
    register2: [...details, f.idNumber, f.memberNumber, ...account],
    register3: [...details, f.idNumber, ...account],
    newAccount: [f.emailAddress, f.password1, f.password2],
    membership: [f.memberNumber, f.dependantCode, f.idNumber],
    dependantCode: [f.dependantCode],
    mobileAndId: [f.mobileNumber, f.idNumber],
    /** A family member, who may be a child. */
    basicUser: [...person, f.gender, { ...f.dob, yearRange: [0, 120] }],
    editBasicInfo: person,
    emergencyContactInfo: [f.name, f.lastName, f.mobileNumber, f.contactRelationship],
    doctorInviteFields: [f.name, f.emailAddress, f.mobileNumber],
    backDetails: [f.accountHolderName, f.bankName, f.accountNumber, f.branchCode, f.accountType],
    otpEntries: [f.otp],
  } satisfies Record<string, readonly FormEntry[]>;
});
