import { signedIn } from '../../../clients/administrator/__mocks__/signedIn';
import { TownInfo } from '../../../clients/administrator/membership/VeltLocation';
import type { Day } from '../../../core/days';
import { reply } from '../../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../../core/http/http';
import { PickedFile } from '../../../forms/blocks/PickedFile';
import { told } from '../../../forms/flow/__mocks__/submitted';
import { OpenFlow } from '../../../forms/flow/Flow';
import { displayName } from '../../member';
import { AddRemoveDependantBloc } from './AddDependantPage';
import type { DependantAnswers, Relationship } from './DependantAnswers';
import { getExpectedDocuments } from './relationships';
import { startDate } from './startDate';
import { isComplete, steps } from './steps';

jest.mock('../../../core/http/http');
const post = jest.mocked(httpPost);

const paper = (name: string) => new PickedFile(`${name}.pdf`, Uint8Array.of(37));

/** An answer on every page, including those of other relationships. */
const everything = (): DependantAnswers => ({
  relationshipType: 'Spouse',
  idNumber: '900101 0000 00 0 ',
  title: 'Ms',
  name: 'Zinhle',
  surname: 'Mokwena',
  race: 'Black',
  gender: 'Female',
  dateOfBirth: '2026-12-20' as Day,
  language: 'Zulu',
  proofOfIdentity: paper('identity'),
  workEmail: '',
  emailAddress: 'z@example.co.za',
  workTelephoneNumber: '',
  mobileNumber: '0820000000',
  physicalTown: new TownInfo({ code: 1234, suburb: 'Equestria', name: 'Pretoria', postalCode: '0184' }),
  physicalAddressLine2: '12 Acacia Road',
  isPostalSame: true,
  postalTown: null,
  postalAddressLine2: '',
  hasPreviousCover: false,
  previousScheme: 'Marula Health',
  previousMemberNumber: 'M7',
  previousCoverStartDate: '2020-01-01' as Day,
  previousCoverEndDate: '2026-12-31' as Day,
  isTreated: true,
  medicalConditions: ['Asthma', 'Eczema'],
  isMarried: true,
  dateOfMarriage: '2020-02-02' as Day,
  marriageCertificate: paper('marriage'),
  dateOfDivorce: '2026-03-03' as Day,
  divorceDecree: paper('divorce'),
  birthCertificate: paper('birth'),
  proofOfAdoption: paper('adoption'),
  dateOfAdoption: '2026-12-28' as Day,
  proofOfFosterCare: paper('fosterCare'),
  affidavit: paper('affidavit'),
  asksForDoctor: true,
  primaryDoctor: 'Dr Dube',
  secondaryDoctor: '',
  isStudent: false,
  enrollmentletter: paper('enrolment'),
  isDisabled: true,
  proofOfDisability: paper('disability'),
});

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2027, 0, 1, 1, 0), doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  signedIn();
  jest.mocked(httpGet).mockResolvedValue(reply({ entry: [] }));
  post.mockReset().mockResolvedValue(reply({ Response: { status: 200, resultCode: 200, referenceNo: 'R1' } }));
});
afterEach(() => jest.useRealTimers());

const identity = 'Proof of identity';
const affidavit = 'Proof of relationship (affidavit)';
const birth = 'Birth certificate';
const adult = 'ADEP';
const child = 'CDEP';

describe.each<[Relationship, proofs: string[], expected: string[], type: string, code: string, start: string]>([
  ['Spouse', ['marriage'], [identity], adult, 'SPO', '2027-01-01'],
  ['Divorced spouse', ['divorce'], [identity, 'Divorce decree'], adult, 'DSPO', '2027-01-01'],
  [
    'Common Law Spouse (Life partner/boyfriend/girlfriend)',
    ['affidavit'],
    [identity, affidavit],
    adult,
    'CLSPO',
    '2027-01-01',
  ],
  ['Parent', ['affidavit'], [identity], adult, 'PAR', '2027-01-01'],
  ['Mother or Father in law', ['affidavit'], [identity, affidavit], adult, 'OTHER', '2027-01-01'],
  ['Sibling (brother or sister)', ['affidavit'], [identity, affidavit], adult, 'SIB', '2027-01-01'],
  ['Other Dependant or Relative (Adult)', ['affidavit'], [identity, affidavit], adult, 'OTHER', '2027-01-01'],
  ['Biological child', ['birth'], [birth], child, 'CHI', '2026-12-20'],
  ['Stepchild', ['birth'], [affidavit, birth], child, 'CHI', '2027-01-01'],
  ['Foster child', ['birth', 'fosterCare'], [birth, 'Proof of foster care'], child, 'FCHI', '2027-01-01'],
  ['Legally adopted child', ['birth', 'adoption'], [birth, 'Proof of adoption'], child, 'CHI', '2026-12-28'],
  ['Sibling (Child)', ['birth'], [birth], child, 'SIB', '2027-01-01'],
  ['Grandchild', ['birth', 'adoption'], [affidavit, birth], child, 'GCHI', '2027-01-01'],
  ['Other Dependant or Relative (Child)', ['birth', 'affidavit'], [affidavit, birth], child, 'OTHER', '2027-01-01'],
])('%s', (relationshipType, proofs, expected, type, code, start) => {
  test('asks for and sends only what belongs to the relationship', async () => {
    expect(getExpectedDocuments(relationshipType).required).toEqual(expected);
    const added = new OpenFlow(AddRemoveDependantBloc, { ...everything(), relationshipType });
    expect(await told(added.send())).toMatchObject({ status: 'accepted', message: 'R1' });

    const [sent, uploaded] = post.mock.calls.map(([, , request]) => JSON.parse(String(request?.body)));
    const [{ resource: patient }, { resource: condition }, { resource: cover }] = sent.entry;
    const [{ relationship, extension, period }] = patient.contact;
    expect(relationship[0].coding.map((coding: { code: string }) => coding.code)).toEqual([type, code]);
    expect(period.start).toBe(start);
    expect(extension[0].valueDate).toBe(proofs.includes('adoption') ? '2026-12-28' : '');
    expect(patient.maritalStatus.coding[0].display).toBe(relationshipType === 'Spouse' ? 'Married' : '');
    expect(patient.identifier[2].value).toBe('9001010000000');
    expect(patient.address[1]).toMatchObject({ line: ['Equestria', '12 Acacia Road'], district: '1234' });
    expect(condition.code.coding[0].display).toBe('Asthma,Eczema');
    expect(cover).toEqual({
      resourceType: 'Coverage',
      id: '',
      period: { start: '', end: '' },
      grouping: { groupDisplay: '' },
    });
    expect(uploaded.entry.map(({ resource }: { resource: { id: string } }) => resource.id)).toEqual(
      ['identity', ...proofs, 'disability'].map((name) => `${name}.pdf`),
    );
  });
});

test('sends each answer in its own place', async () => {
  const added = new OpenFlow(AddRemoveDependantBloc, {
    ...everything(),
    workTelephoneNumber: '0120000000',
    isPostalSame: false,
    postalTown: new TownInfo({ code: 99, suburb: 'Hatfield', name: 'Tshwane', postalCode: '0083' }),
    postalAddressLine2: 'PO Box 12',
    hasPreviousCover: true,
    isMarried: false,
    secondaryDoctor: 'Dr Naidoo',
  });
  await told(added.send());
  const { entry } = JSON.parse(String(post.mock.calls[0]?.[2]?.body));
  expect(entry[0].resource).toMatchObject({
    telecom: [{ value: '0820000000', use: 'mobile' }, {}, { value: '0120000000', use: 'work' }, {}],
    address: [
      {
        type: 'physical',
        line: ['Equestria', '12 Acacia Road'],
        city: 'Pretoria',
        district: '1234',
        postalCode: '0184',
      },
      { type: 'postal', line: ['Hatfield', 'PO Box 12'], city: 'Tshwane', district: '99', postalCode: '0083' },
    ],
    maritalStatus: { extension: [{ valueDate: '' }], coding: [{ code: 'S' }] },
    generalPractitioner: [{ display: 'Dr Dube' }, { display: 'Dr Naidoo' }],
  });
  expect(entry.at(-1).resource).toMatchObject({ id: 'M7', period: { start: '2020-01-01', end: '2026-12-31' } });
});

test('asks for a doctor only if the plan wants one', () => {
  const pages = (asksForDoctor: boolean) =>
    new OpenFlow(AddRemoveDependantBloc, { relationshipType: 'Spouse', asksForDoctor }).path;
  expect(pages(true)).toContain(steps.preferredDoctor.name);
  expect(pages(false)).toEqual(pages(true).filter((name) => name !== steps.preferredDoctor.name));
});

test('uploads nothing after a refusal, and keeps every answer', async () => {
  const added = new OpenFlow(AddRemoveDependantBloc, everything());
  post.mockResolvedValue(reply({ Response: { status: 422, stackTrace: 'Known already' } }));
  expect(await told(added.send())).toEqual({ status: 'refused', message: 'Known already' });
  expect(post).toHaveBeenCalledTimes(1);
  expect(added.answers.latest).toEqual(everything());
});

/** From now on the family's list has these names. */
function arrive(...names: string[]): void {
  const entry = names.map((name, index) => ({
    resource: { id: `0${index + 3}`, active: true, name: [{ given: [name], family: 'MOKWENA' }] },
  }));
  jest.mocked(httpGet).mockResolvedValue(reply({ entry }));
}

test('does not mistake an aunt with the same first name for her after a lost answer', async () => {
  arrive('ZINHLE');
  post.mockRejectedValue(new CallFailure('timed out'));
  expect(await told(new OpenFlow(AddRemoveDependantBloc, everything()).send())).toMatchObject({ status: 'unknown' });
});

test('does not mistake one twin for the other after a lost answer, and does not add a twin twice', async () => {
  const added = new OpenFlow(AddRemoveDependantBloc, everything());
  post.mockImplementationOnce(async () => {
    arrive('THANDO');
    throw new CallFailure('timed out');
  });
  expect(await told(added.send())).toMatchObject({ status: 'unknown' });
  expect(post).toHaveBeenCalledTimes(1);
  arrive('THANDO', 'ZINHLE');
  expect(await added.send().answer).toMatchObject({ status: 'accepted' });
  expect(post.mock.calls.slice(1).map(([address]) => String(address))).toEqual([expect.stringContaining('/documents')]);
  expect(displayName('04')).toBe('Zinhle Mokwena');
});

const today = '2027-01-01' as Day;
const yesterday = '2026-12-31' as Day;
test.each([
  [
    'a spouse whose birth was left at today, a minute before midnight',
    steps.personalDetails,
    { dateOfBirth: yesterday },
    false,
  ],
  ['a spouse of eleven months', steps.personalDetails, { dateOfBirth: '2026-01-02' as Day }, false],
  ['a spouse of one year', steps.personalDetails, { dateOfBirth: '2026-01-01' as Day }, true],
  ['a child born today', steps.personalDetails, { dateOfBirth: today, relationshipType: 'Stepchild' }, true],
  ['a name of blanks', steps.personalDetails, { surname: ' ' }, false],
  ['a postal address that is the same', steps.contactDetails, {}, true],
  [
    'a postal address without a town',
    steps.contactDetails,
    { isPostalSame: false, postalAddressLine2: 'Box 1' },
    false,
  ],
  ['no answer', steps.student, { isStudent: undefined }, false],
  ['"No", whatever else is there', steps.student, { enrollmentletter: null }, true],
  ['"Yes" without the document', steps.student, { isStudent: true, enrollmentletter: null }, false],
  ['"Yes" without a condition', steps.medicalConditions, { medicalConditions: [] }, false],
  ['a document that was removed again', steps.affidavit, { affidavit: null }, false],
] as const)('%s', (_, step, answers, isEnough) => {
  expect(isComplete(step, { ...everything(), ...answers })).toBe(isEnough);
});

test.each([
  ['the first half of a month', {}, [2026, 11, 14], '2026-12-01'],
  ['the second half', {}, [2026, 11, 15], '2027-01-01'],
  ['29 days and some hours after a birth', { dateOfBirth: '2026-11-20' as Day }, [2026, 11, 19, 23], '2026-11-20'],
  ['30 days after it', { dateOfBirth: '2026-11-20' as Day }, [2026, 11, 20], '2027-01-01'],
] as const)('cover begins: %s', (_, dates, [year, month, day, hour = 0], start) => {
  expect(startDate({ relationshipType: 'Biological child', ...dates }, new Date(year, month, day, hour))).toBe(start);
});
