import { DateRange, dayOf } from '../../core/days';
import { notifyMemberChange } from '../../core/session';
import { testOperations } from '../__mocks__/operations';
import { BeneficiariesV2 } from '../product/membership/BeneficiariesV2';
import { SchemeOption } from '../product/membership/SchemeOption';
import { unknown } from '../settle';
import { signedIn } from './__mocks__/signedIn';
import {
  getPreAuthorisations,
  getPreAuthorisationsDetails,
  medicationAuthorisations,
  newAuthorisation,
} from './authorisations';
import { AuthorisationDetails, AuthorisationDetailsAdaptor } from './authorisations/AuthorisationDetails';
import { authorisationRequest, type TreatmentAnswers } from './authorisations/AuthorisationRequest';
import { FacilityAuthorisationRequest } from './authorisations/FacilityAuthorisationRequest';
import { MedicationAuthorisation } from './authorisations/MedicationAuthorisation';
import { TreatingFacility, TreatingProvider } from './lookups/TreatingProvider';
import {
  getAuthorisationCoPayment,
  getAuthorisationsV2,
  requestAuthorisation,
  uploadAuthorisationDocument,
} from './treatments';

const NOW = '2026-05-04T09:30:00.000';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
  signedIn();
});
afterEach(() => jest.useRealTimers());

const accepted = { Response: { resultCode: 200, description: 'Accepted' } };

const coded = (code: string, system = 'http://fhir/preauth#status') => ({ coding: [{ system, code }] });

const stay = {
  identifier: [
    { type: { text: 'AuthorisationNumber' }, value: 'A1' },
    { type: { text: 'ExternalRefNumber' }, value: 'E1' },
  ],
  subType: [coded('Surgical')],
  created: '2026-05-04',
  provider: { identifier: { value: '0145678' }, display: 'Dr L Dube' },
  facility: { identifier: { value: '0577001' }, display: 'Baobab Hospital' },
  information: [{ code: coded('Pending') }, {}, { code: coded('Approved') }, { code: coded('x', 'other') }],
};

const claim = (system: string, code: string | null) => ({
  coding: [{ system: `http://fhir/fhir/v3/claim#${system}`, code }],
});

const tablets = {
  diagnosisLinkId: [1],
  service: {
    coding: [
      { system: 'http://hl7.org/fhir/sid/nappi', code: '7001', display: 'Tablets' },
      { system: 'other', code: 'x' },
    ],
  },
  modifier: [claim('status', 'Pending'), claim('status', 'Approved')],
  programCode: [claim('payment', 'P1'), claim('payment', null), claim('copayment', 'C1')],
  servicedDate: '2026-05-04T10:15:00',
  quantity: { value: 30 },
  detail: [],
};

const medicine = (item: object[]) => ({
  meta: { lastUpdated: NOW },
  entry: [
    {
      resource: {
        meta: { lastUpdated: NOW },
        type: coded('pharmacy', 'http://hl7.org/fhir/ex-claimtype'),
        use: 'proposed',
        patient: { identifier: { type: {}, value: '00' } },
        created: NOW,
        provider: { identifier: { value: '0145678' }, display: 'Dr L Dube' },
        diagnosis: [{ type: [{ coding: [{ code: 'I10', display: 'High blood pressure' }] }] }],
        item,
      },
    },
  ],
});

const treatment = {
  authorisationNumber: 'A1',
  callerReferenceNumber: 'CR1',
  status: 'APPROVED',
  fromDate: '2026-05-04',
  rfaDescription: 'Knee',
  providers: [
    { practiceNo: '0145678', type: 'TREATING', name: 'Dr L Dube', discipline: 'Surgeon', subDiscipline: 'Knees' },
  ],
  membershipNo: '1',
  schemeCode: 'TSY',
  schemeName: 'Tersyl',
  dependentCode: '01',
  patientFirstName: 'Themba',
  patientSurname: 'Mokwena',
};

testOperations({
  getPreAuthorisations: {
    call: () => getPreAuthorisations('01'),
    sends: 'GET https://admin/memberships/TSY/1/beneficiaries/01/authorisations',
    reply: {
      entry: [
        {
          resource: {
            identifier: [
              { system: 'ExternalRefNumber', value: 'E1' },
              { system: 'AuthorisationNumber', value: 'A1' },
            ],
            status: 'active',
            patient: { display: 'Themba' },
          },
        },
      ],
    },
    gives: { authorisations: [{ name: 'Themba', number: 'A1', status: 'active' }] },
  },
  getPreAuthorisationsDetails: {
    call: () => getPreAuthorisationsDetails('A/1', '01'),
    sends: 'GET https://admin/memberships/TSY/1/beneficiaries/01/authorisations/A%2F1',
    reply: stay,
    gives: {
      externalRefNumber: 'E1',
      type: 'Surgical',
      dateCreated: '2026-05-04',
      providerNumber: '0145678',
      providerName: 'Dr L Dube',
      facilityName: 'Baobab Hospital',
      facilityNumber: '0577001',
      status: 'Approved',
    },
  },
  medicationAuthorisations: {
    call: () => medicationAuthorisations('00'),
    sends: 'GET https://admin/memberships/TSY/1/beneficiaries/00/authorisations/types/medication',
    reply: medicine([]),
    gives: { entry: [{ resource: { use: 'proposed' } }] },
  },
  'medicationAuthorisations without any': {
    call: async () => (await medicationAuthorisations('02')).flatten(),
    sends: 'GET https://admin/memberships/TSY/1/beneficiaries/02/authorisations/types/medication',
    reply: { Response: { resultCode: 404 } },
    gives: [],
  },
  newAuthorisation: {
    call: () =>
      newAuthorisation(
        FacilityAuthorisationRequest.fromMap({
          facilityName: 'Baobab Hospital',
          facilityNumber: '0577001',
          facilityUMSId: 'U2',
          issue: 'Knee, M17.1',
          hospitalisationFromDate: '2026-06-01',
          hospitalisationToDate: '2026-06-03',
          beneficiaryNumber: '01',
        }),
      ),
    sends: 'POST https://admin/authorisations/TSY',
    headers: { id: '42', authorization: 'token', scheme: 'TSY', 'content-type': 'application/json' },
    body: {
      contained: [
        {
          id: 'facility',
          identifier: [
            { system: 'http://register/iregister', value: '0577001' },
            { system: 'http://fhir/ums#id', value: 'U2' },
          ],
          name: [{ text: 'Baobab Hospital' }],
          resourceType: 'Location',
        },
        {
          id: 'provider',
          identifier: [
            { system: 'http://register/iregister', value: null },
            { system: 'http://fhir/ums#id', value: null },
          ],
          name: [{ text: null }],
          resourceType: 'Practitioner',
        },
      ],
      created: NOW,
      facility: { reference: '#facility' },
      hospitalization: { end: null, start: '2026-06-01T00:00:00.000' },
      id: expect.stringMatching(/^[\da-f-]{36}$/),
      identifier: [
        { type: { text: 'MembershipNumber' }, value: '1' },
        { type: { text: 'BeneficiaryNumber' }, value: '01' },
      ],
      information: [
        {
          category: coded('related', 'http://hl7.org/fhir/claiminformationcategory'),
          reason: coded('Knee, M17.1', 'http://fhir/preauth#reason'),
          sequence: 1,
          timingDate: '2026-06-01T00:00:00.000',
          valueString: 'Knee, M17.1',
        },
      ],
      meta: { lastUpdated: NOW, versionId: '1' },
      provider: { reference: '#provider' },
      resourceType: 'Claim',
      status: 'active',
      type: coded('institutional', 'http://hl7.org/fhir/ex-claimtype'),
      use: 'proposed',
    },
    reply: accepted,
    gives: { status: 'accepted', message: 'Accepted' },
  },
  'newAuthorisation, with a server error': {
    call: () => newAuthorisation(new FacilityAuthorisationRequest()),
    sends: 'POST https://admin/authorisations/TSY',
    reply: { Response: { resultCode: 500, description: 'Try later', stackTrace: 'No instance of an object' } },
    gives: { status: 'refused', message: 'Try later' },
  },
  getAuthorisationsV2: {
    call: () => getAuthorisationsV2(DateRange.order(dayOf(2026, 2, 4), dayOf(2026, 5, 4))),
    sends: 'GET https://admin/cmservice/treatments?membershipNo=1&startDate=2026-02-04&endDate=2026-05-04',
    reply: [{ ...treatment, toDate: '2026-05-07T10:00:00' }],
    gives: [{ ...treatment, toDate: '2026-05-07', patientTitle: null }],
  },
  getAuthorisationCoPayment: {
    call: () => getAuthorisationCoPayment('CR1'),
    sends: 'GET https://admin/cmservice/treatments/CR1/surcharges',
    reply: [{ type: 'CO_PAYMENT', amount: '150', percentage: 2.5 }],
    gives: [{ type: 'CO_PAYMENT', amount: '150', percentage: 2.5 }],
  },
  uploadAuthorisationDocument: {
    call: () =>
      uploadAuthorisationDocument(
        { name: 'a.pdf', extension: 'pdf', mime: 'application/pdf', bytes: new Uint8Array([1]) },
        'CR1',
      ),
    sends: 'POST https://admin/cmservice/treatments/CR1/documents?user=dorv_user',
    body: { mimeType: 'application/pdf', fileName: 'a.pdf', base64File: 'AQ==' },
    reply: { documentId: 'D9' },
    gives: { status: 'accepted', message: 'Document Id D9', data: 'D9' },
  },
});

test('a hospital stay that is requested again keeps its id, another one gets its own', () => {
  const [first, again, other] = ['Knee', 'Knee', 'Hip'].map(
    (issue) => new FacilityAuthorisationRequest({ issue }).toClaim('1').id,
  );
  expect([again === first, other === first]).toEqual([true, false]);
});

test('authorised medicine is read into a flat record, and an entry without items is left out', () => {
  const [resource] = medicine([tablets, { ...tablets, service: null, modifier: [] }]).entry;
  const { entry } = medicine([]);
  const bundle = MedicationAuthorisation.fromMap({ ...medicine([]), entry: [...entry, resource] });
  expect(bundle.flatten()).toEqual([
    {
      use: 'proposed',
      dateCreated: NOW,
      type: 'pharmacy',
      beneficiaryNumber: '00',
      providerId: '0145678',
      providerDisplay: 'Dr L Dube',
      diagnosis: [{ code: 'I10', display: 'High blood pressure' }],
      quantity: [expect.objectContaining({ value: 30 }), expect.objectContaining({ value: 30 })],
      payment: ['P1', 'P1'],
      copayment: ['C1', 'C1'],
      medication: [{ code: '7001', display: 'Tablets' }],
      serviceDate: '2026-05-04',
      status: 'Approved',
    },
  ]);
});

test.each([[{ subType: null }], [{ subType: [{ coding: [] }] }], [{ facility: {} }], [{ information: null }]])(
  'a hospital stay with %j is refused',
  (change) => {
    expect(() => new AuthorisationDetailsAdaptor(AuthorisationDetails.fromMap({ ...stay, ...change }))).toThrow();
  },
);

const person = (code: string, given: string, more: object) => ({
  BeneficiaryNumber: code,
  contacts: {},
  address: {},
  name: { official: { given, family: 'Mokwena' } },
  ...more,
});

const family = BeneficiariesV2.fromMap({
  beneficiaries: [
    person('00', 'Naledi', {}),
    person('01', 'Themba', {
      contacts: { phone: { home: '012' }, email: { work: 't@example.co.za' } },
      address: { postal: { line: ['PO Box 12'], city: 'Pretoria' } },
      gender: 'Male',
      IDNumber: '8501010000000',
      birthDate: '1985-01-01',
    }),
  ],
});
const plan = SchemeOption.fromMap({ planDetails: { code: 'PL240', schemeCode: 'TSY' } });
const answers: TreatmentAnswers = {
  memberNumber: '1',
  dependantCode: '01',
  admissionDate: '2026-06-01',
  procedure: null,
  diagnosis: 'M17.1',
  additionalCodes: [],
  treatingProvider: new TreatingProvider({ practiceNumber: '0145678', name: 'Dr L Dube', profileCategory: 'x' }),
  treatingFacility: new TreatingFacility({ practiceNumber: '0577001' }),
  notes: 'Uses a wheelchair',
};

describe('a request for a treatment', () => {
  test('names the patient, with the principal member as the contact', () => {
    const request = authorisationRequest(answers, family, plan);
    expect(Object.keys(request)).toHaveLength(43);
    expect(request).toMatchObject({
      contactPerson: 'Naledi Mokwena',
      contactDetail: '',
      admissionDate: '2026-06-01',
      schemeCode: 'TSY',
      optionCode: 'PL240',
      membershipNo: '1',
      dependentCode: '01',
      officeHoursPhoneNumber: '012',
      mobilePhoneNumber: '012',
      emailAddress: 't@example.co.za',
      postalLine1: 'PO Box 12',
      postalLine2: '',
      title: 'MR',
      gender: 'M',
      firstName: 'Themba',
      surname: 'Mokwena',
      IDNumber: '8501010000000',
      dateOfBirth: '1985-01-01',
      noteText: 'Uses a wheelchair',
      providers: [
        { practiceNo: '0145678', role: 'TREATING', name: 'Dr L Dube', discipline: null, subDiscipline: null },
        { practiceNo: '0577001', role: 'PLACE_OF_SERVICE' },
      ],
    });
    expect(() => authorisationRequest({ ...answers, dependantCode: '07' }, family, plan)).toThrow();
  });

  test.each([
    [{ mobile: '082', home: '012', work: '011' }, ['082', '082', '011', '012']],
    [{ mobile: '082' }, ['082', '082', '082', '082']],
    [{ work: '011' }, ['011', '011', '011', '011']],
  ])('reaches a patient with the phones %j', (phone, numbers) => {
    const beneficiaries = [person('00', 'Naledi', { contacts: { phone } })];
    const request = authorisationRequest(
      { ...answers, dependantCode: '00' },
      BeneficiariesV2.fromMap({ beneficiaries }),
      plan,
    );
    const { contactDetail, mobilePhoneNumber, officeHoursPhoneNumber, afterHoursPhoneNumber } = request;
    expect([contactDetail, mobilePhoneNumber, officeHoursPhoneNumber, afterHoursPhoneNumber]).toEqual(numbers);
  });

  test.each([
    ['a diagnosis alone', {}, [['M17.1', 'ICD', true]]],
    [
      'a procedure and further diagnoses',
      { procedure: { code: '12345', schema: 'CPT' }, additionalCodes: ['I10'] },
      [
        ['12345', 'CPT', true],
        ['M17.1', 'ICD', false],
        ['I10', 'ICD', null],
      ],
    ],
  ])('for %s', (_, more, codes) => {
    const { clinicalCodes } = authorisationRequest({ ...answers, ...more }, family, plan);
    const startDate = answers.admissionDate;
    expect(clinicalCodes).toMatchObject(
      codes.map(([code, schema, isPrimary]) => ({ code, schema, startDate, isPrimary })),
    );
  });

  const numbers = (authorisationNumber: unknown, callerReferenceNumber: unknown = 'C1') => ({
    authorisationNumber,
    callerReferenceNumber,
  });
  const told = (kind: string) => `${kind}\n You will receive further details by email.`;
  const AUTHORISED = told('Authorisation number:\n A1');
  const PENDING = told('Caller reference number:\n C1');

  test.each<[string, [unknown, number], [unknown, number] | null, object]>([
    ['authorised', [numbers('A1'), 200], null, { status: 'accepted', message: AUTHORISED, data: 'C1' }],
    [
      'accepted without an authorisation number',
      [numbers(''), 200],
      null,
      { status: 'accepted', message: PENDING, data: 'C1' },
    ],
    ['a duplicate', ['Twice', 400], [[numbers('A0', 'C0'), numbers('A1')], 200], { message: AUTHORISED, data: 'C1' }],
    ['refused', ['Not covered', 400], [[], 200], { status: 'refused', message: 'Not covered' }],
    [
      'accepted without a readable answer',
      ['<html>', 200],
      [[numbers(null)], 200],
      { status: 'accepted', message: PENDING },
    ],
    ['lost', [{}, 200], [[], 200], unknown],
    ['accepted by a server that then failed', ['Down', 500], [[numbers('A1')], 200], { message: AUTHORISED }],
    ['lost in a server error', ['Down', 500], [[], 200], unknown],
  ])('that is %s', async (_, first, second, outcome) => {
    const reply = ([body, status]: [unknown, number]) =>
      new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
    const fetched = jest.spyOn(globalThis, 'fetch').mockReset().mockResolvedValueOnce(reply(first));
    if (second) fetched.mockResolvedValueOnce(reply(second));

    const request = authorisationRequest(answers, family, plan);
    expect(await requestAuthorisation(request)).toMatchObject(outcome);
    const sent = fetched.mock.calls.map(([address, options]) => [address, JSON.parse(String(options?.body))]);
    const treatments = 'https://admin/cmservice/treatments';
    expect(sent).toEqual([[treatments, request], ...(second ? [[`${treatments}/duplicates`, request]] : [])]);
  });

  test('with a lost answer is not looked up with the credentials of the next member', async () => {
    const fetched = jest.spyOn(globalThis, 'fetch').mockReset();
    fetched.mockImplementation(async () => {
      notifyMemberChange();
      signedIn();
      throw new TypeError('gone');
    });
    void requestAuthorisation(authorisationRequest(answers, family, plan));
    await jest.advanceTimersByTimeAsync(0);
    expect(fetched).toHaveBeenCalledTimes(1);
  });
});
