import { waitFor } from '@testing-library/react-native';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { authorisationRequest } from '../../clients/administrator/authorisations/AuthorisationRequest';
import { AuthorisationV2 } from '../../clients/administrator/authorisations/AuthorisationV2';
import { CoPayment } from '../../clients/administrator/authorisations/CoPayment';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { requestAuthorisation, uploadAuthorisationDocument } from '../../clients/administrator/treatments';
import { getBeneficiariesV2 } from '../../clients/product/membership';
import type { Day } from '../../core/days';
import { Api } from '../../core/http/Api';
import { accepted } from '../../core/models/Result';
import { notifyMemberChange } from '../../core/session';
import { configuration } from '../../core/Variables';
import { PickedFile } from '../../forms/blocks/PickedFile';
import { submitted } from '../../forms/flow/__mocks__/submitted';
import { pendingRequests } from '../../forms/flow/pendingRequests';
import { RequestKind } from '../../forms/flow/RequestKind';
import { submit } from '../../forms/flow/submit';
import { MedicalAidBloc } from '../member';
import { authorisationMatches, authorisationStatusKind, describeCoPayment, placesOf } from './describe';
import { emailAuthorisation } from './emailAuthorisation';
import { MEDICAL, stayDocuments, submitData } from './hospital/stayRequest';

jest.mock('../../clients/administrator/treatments');
jest.mock('../../clients/product/membership', () => ({
  getBeneficiariesV2: jest.fn(async () => ({ beneficiaries: [] })),
  getSchemeOption: async () => ({}),
}));
jest.mock('../../clients/administrator/authorisations/AuthorisationRequest');

const doctor = { name: 'Dr M Sithole', type: 'TREATING' };
const hospital = { name: 'Baobab Hospital', type: 'PLACE_OF_SERVICE' };
const authorisation = (providers: object[]) =>
  AuthorisationV2.fromMap({
    fromDate: '2026-05-04',
    toDate: '2026-05-06',
    status: 'Approved',
    rfaDescription: 'Knee operation',
    callerReferenceNumber: 'CR500',
    providers,
  });

test.each([
  ['a chip', ['Approved'], true],
  ['one of several chips', ['Declined', 'Approved'], true],
  ['another chip', ['Declined'], false],
  ['a place', ['baobab'], true],
  ['a reference', ['cr5'], true],
  ['an empty box', [''], true],
  ['nothing at all', [], true],
])('the search for %s', (_, wanted, found) => {
  expect(authorisationMatches(authorisation([doctor, hospital]), wanted)).toBe(found);
});

test.each([
  ['APPROVED', 'success'],
  ['Declined', 'error'],
  ['Suspended', 'waiting'],
  [null, 'waiting'],
])('an authorisation that is %s looks like %s', (status, kind) => {
  expect(authorisationStatusKind({ status })).toBe(kind);
});

test('a single provider is shown first, whatever its role', () => {
  expect(placesOf(authorisation([hospital]))).toEqual({ doctor: 'Baobab Hospital', place: null });
  expect(placesOf(authorisation([hospital, doctor]))).toEqual({ doctor: 'Dr M Sithole', place: 'Baobab Hospital' });
});

test.each([
  [1500, 20, 'R\u00A01\u00A0500 (20%)'],
  [null, 20, '(20%)'],
  [0, null, 'R\u00A00'],
  [null, null, 'Not known yet'],
])('a co-payment of %s and %s % reads "%s"', (amount, percentage, value) => {
  signedIn();
  const coPayment = CoPayment.fromMap({ type: 'CO_PAYMENT', amount, percentage });
  expect(describeCoPayment(coPayment)).toEqual({ label: 'Co Payment', value });
});

const answers = {
  dependantCode: '01',
  admissionDate: '2026-05-04' as Day,
  authType: MEDICAL,
  procedure: { code: '12345', schema: 'CPT' },
  diagnosis: { code: 'M17.1', description: 'Worn knee joint' },
  additionalCodes: [{ code: 'I10', description: 'High blood pressure' }],
  treatingProvider: {},
  treatingFacility: {},
  notes: 'Uses a wheelchair\n',
  supportingDoc: [new PickedFile('letter.pdf', new Uint8Array())],
} as unknown as Parameters<typeof submitData>[0];

const stay = new RequestKind('stay', submitData);

const sentAnswers = () => jest.mocked(authorisationRequest).mock.lastCall?.[0];

test('leaves out answers that a later "No" or another type of stay has made irrelevant', async () => {
  jest.mocked(requestAuthorisation).mockResolvedValue({ status: 'accepted', message: '', data: 'CR500' });
  await submitted((request) => submitData({ ...answers, hasMoreCodes: false, hasDocuments: false }, request));
  expect(sentAnswers()).toMatchObject({ admissionDate: '2026-05-04', procedure: null, additionalCodes: [] });
  expect(uploadAuthorisationDocument).not.toHaveBeenCalled();
});

test('uploads no documents without a reference, and says that they were not sent', async () => {
  jest.mocked(requestAuthorisation).mockResolvedValue({ status: 'accepted', message: '', data: null });
  const request = submit(stay, { ...answers, hasMoreCodes: true, hasDocuments: true });
  await request.answer;
  expect(sentAnswers()).toMatchObject({ additionalCodes: ['I10'], notes: 'Uses a wheelchair' });
  expect([request.documents.latest, request.sendDocuments]).toEqual([{ status: 'refused', message: null }, null]);
  expect(uploadAuthorisationDocument).not.toHaveBeenCalled();
  const told = (await pendingRequests.all()).map(({ what }) => what);
  expect(told).toContain('request for a hospital stay for 01');
  await request.told();
});

test('tells on the next home that no stay was asked for if the app was closed while the family was read', async () => {
  signedIn();
  jest.mocked(getBeneficiariesV2).mockReturnValueOnce(new Promise(() => {}));
  submit(stay, answers);
  await new Promise(setImmediate);
  notifyMemberChange();
  const told = (await pendingRequests.untold()).map(({ words }) => words);
  expect(told).toContain('Your request for a hospital stay for 01 has not been sent.');
});

test('a document that has arrived with the request does not go out again later, even from another run', async () => {
  signedIn();
  const documents = () => [1, 2].map((size) => new PickedFile('scan.pdf', new Uint8Array(size)));
  const upload = jest.mocked(uploadAuthorisationDocument);
  jest.mocked(requestAuthorisation).mockResolvedValue({ status: 'accepted', message: '', data: 'CR500' });
  upload
    .mockResolvedValue(accepted)
    .mockResolvedValueOnce(accepted)
    .mockResolvedValueOnce({ status: 'refused', message: null });
  const request = submit(stay, { ...answers, hasDocuments: true, supportingDoc: documents() });
  await waitFor(() => expect(request.documents.latest).toMatchObject({ status: 'refused' }));
  notifyMemberChange();
  signedIn();
  const later = submit(stayDocuments, { documents: documents(), args: { reference: 'CR500' } });
  expect(await later.answer).toEqual(accepted);
  expect(upload.mock.calls.map(([{ bytes }]) => bytes.length)).toEqual([1, 2, 2]);
  const ofOther = submit(stayDocuments, { documents: documents(), args: { reference: 'CR501' } });
  expect(await ofOther.answer).toEqual(accepted);
  expect(upload).toHaveBeenCalledTimes(5);
});

test('sends requests for medicine to the mailbox for authorisations, and names the patient to the member', async () => {
  signedIn();
  const themba = { id: '01', active: true, name: [{ family: 'MOKWENA', given: ['THEMBA'] }] };
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({ entry: [{ resource: themba }] });
  const [authorisationEmail, chronicAuthorisationEmailUrl] = ['medicine@kelo.example', 'https://kelo.example/medicine'];
  Object.assign(configuration(), { authorisationEmail, chronicAuthorisationEmailUrl });
  const call = jest.spyOn(Api, 'call').mockResolvedValue({ response: 'sent' });
  const { what, call: send } = emailAuthorisation({ beneficiaryNumber: '01' });
  expect(what).toBe('request for medicine for Themba Mokwena');
  expect(await send()).toMatchObject({ status: 'accepted' });
  const payload = '{"beneficiaryNumber":"01"}';
  const email = { to: authorisationEmail, url: chronicAuthorisationEmailUrl, payload };
  expect(call).toHaveBeenCalledWith('email/send', expect.objectContaining(email));
});
