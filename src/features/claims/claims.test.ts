import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import type { Claim } from '../../clients/administrator/claims/ClaimsAdaptor';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { sendEmail } from '../../clients/legacy/sendEmail';
import { Claim as PaidClaim } from '../../clients/product/claims/Claim';
import type { DependantCode } from '../../core/memberNumber';
import { notifyMemberChange } from '../../core/session';
import { configuration } from '../../core/Variables';
import { asked, told } from '../../forms/flow/__mocks__/submitted';
import { pendingRequests } from '../../forms/flow/pendingRequests';
import { MedicalAidBloc } from '../member';
import { claimMatches, itemsStatus } from './claimStatus';
import { exportRowsOf } from './exportClaims';
import { newClaim } from './newClaim';

jest.mock('../../clients/legacy/sendEmail');

const amounts = { tariff: 150.5, amountClaimed: 150, vendorAmount: 120, memberAmount: 30 };
const line = { lineItemName: 'Tablets', ...amounts, treatmentDate: null } as Claim['items'][0];

test('exports a row for each line of a claim, and leaves a missing date empty', () => {
  const rows = exportRowsOf({ claimNumber: 'C1', providerName: 'Dr Dube', items: [line, line] } as Claim);
  expect(rows).toHaveLength(2);
  expect(Object.keys(rows[0] ?? {}).join()).toBe(
    'Treatment Date,Claim Number,Provider Name,HPCA Number,Beneficiary Number,Beneficiary Name,Tarrif,Item Display,Vendor Fee,Status,Member Amount,Tariff,Amount Claimed,Description',
  );
  expect(rows[1]).toMatchObject({
    'Treatment Date': null,
    Tarrif: '150.50',
    Tariff: '150.5',
    'Amount Claimed': '150',
    'Vendor Fee': '120',
    'Member Amount': '30',
  });
});

const claim = PaidClaim.fromMap({
  claimNumber: 'C100234',
  paymentDate: '2026-05-08',
  patient: {},
  provider: { practiceDisplay: 'Dr L Dube', practiceNumber: '0145678' },
  items: [{ name: 'Consultation', nappiCode: '700', date: '2026-05-04', details: [{ status: 'APPROVED' }, {}] }],
});

test.each([
  ['dube', true],
  ['c1002', true],
  ['2026-05-08', true],
  ['0145', true],
  ['CONSULT', true],
  ['700', true],
  ['', true],
  ['optometrist', false],
])('"%s" finds the claim: %s', (wanted, found) => {
  expect(claimMatches(claim, wanted)).toBe(found);
});

test.each([
  ['success', '1 of 1', [['APPROVED', null]]],
  ['success', '2 of 2', [['Rejected', 'Approved'], ['Paid']]],
  ['info', '0 of 0', []],
  ['warning', '1 of 2', [['Approved'], ['Rejected']]],
  ['warning', '0 of 2', [['Rejected'], ['Received']]],
  ['error', '0 of 2', [['Rejected'], ['declined']]],
])('shows a claim as %s with %s items approved', (kind, label, items) => {
  const decided = items.map((statuses) => ({ date: '2026-05-04', details: statuses.map((status) => ({ status })) }));
  const { kind: shown, label: words } = itemsStatus(PaidClaim.fromMap({ ...claim, items: decided }));
  expect([shown, words]).toEqual([kind, `${label} items approved`]);
});

const invoice = { name: 'invoice.pdf', extension: 'pdf', bytes: new Uint8Array() };
const claimFor = (patient: DependantCode, file = invoice) =>
  asked(async (request) => request.send((await newClaim(request, patient))(file)), 'claim');

test("sends a document to the mailbox for claims, with the patient's name", async () => {
  signedIn();
  Object.assign(configuration(), { claimsEmail: 'claims@kelo.example', claimsEmailUrl: 'https://kelo.example/claim' });
  const name = [{ given: ['THEMBA'], family: 'MOKWENA' }];
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({ entry: [{ resource: { id: '01', active: true, name } }] });
  jest.mocked(sendEmail).mockResolvedValueOnce({ status: 'accepted', message: null });
  await told(claimFor('01'));
  expect(sendEmail).toHaveBeenCalledWith({
    to: 'claims@kelo.example',
    subject: 'Claim: Member number 1',
    url: 'https://kelo.example/claim',
    payload: expect.objectContaining({
      memberNumber: '1',
      name: 'Themba',
      initials: 'T',
      displayName: 'Themba Mokwena',
    }),
    fileName: 'invoice.pdf',
    file: invoice,
  });
});

test('tells on the next home that no claim went out if the app was closed while the family was read', async () => {
  notifyMemberChange();
  signedIn();
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  claimFor('01');
  await new Promise(setImmediate);
  notifyMemberChange();
  expect((await pendingRequests.untold()).map(({ words }) => words)).toEqual(['Your claim has not been sent.']);
});

test('a claim with an unknown outcome blocks neither the same file for another beneficiary nor another file of that name', async () => {
  const begin = () => {
    notifyMemberChange();
    signedIn();
    MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({ entry: [] });
  };
  begin();
  jest
    .mocked(sendEmail)
    .mockReset()
    .mockResolvedValueOnce({ status: 'unknown', message: null })
    .mockResolvedValue({ status: 'accepted', message: null });
  expect(await claimFor('01').answer).toMatchObject({ status: 'unknown' });
  begin();
  expect(await told(claimFor('02'))).toMatchObject({ status: 'accepted' });
  expect(await told(claimFor('01', { ...invoice, bytes: Uint8Array.of(1) }))).toMatchObject({ status: 'accepted' });
  expect(await claimFor('01').answer).toMatchObject({ status: 'held back' });
});
