import type { LocalBackend } from '../../../local-backend/index';
import { DateRange, localDay, today } from '../../core/days';
import { signedInThere } from '../__mocks__/localBackend';
import { classificationFor } from '../legacy/BenefitClassification';
import { getBenefitsClassification } from '../legacy/benefits';
import { getClaimsV2 } from '../product/claims';
import { getSchemeBrochures } from '../product/documents';
import { confirmTravelInsuranceRequest, requestTravelInsuranceQuotation } from '../product/travel';
import { getDependentBenefits, getFamilyBenefits } from './benefits';
import { getClaims } from './claims';
import { getUserConsents, revokeVeltConsent, saveConsent } from './consents';
import { addNewDependant, removeDependant, uploadVeltDocuments } from './dependants';
import { PatientDetails } from './dependants/PatientDetails';
import { PreviousCoverDetails } from './dependants/PreviousCoverDetails';
import { getMembershipLetter, getPDFStatement, getPDFTaxCertificate, getPurselyStatements } from './documents';
import { getBeneficiaries, getBeneficiaryDetails } from './membership';

// Runs the operations against the local back end, so that both stay compatible.

const now = new Date();
const lastYear = String(now.getFullYear() - 1);

let backend: LocalBackend;
beforeAll(async () => {
  backend = await signedInThere();
});
afterAll(() => backend.stop());

test('a new dependant belongs to the family until the last day of the cover', async () => {
  const family = async () => (await getBeneficiaries()).getList().map(({ resource }) => resource.name?.[0]?.given);
  const patientDetails = new PatientDetails({
    name: 'Zinhle',
    surname: 'Mokwena',
    dateOfBirth: localDay(now),
    postalAddressLine1: 'PO Box 7',
  });
  const zinhle = { patientDetails, conditionsDetails: [], previousCover: new PreviousCoverDetails() };
  expect(await addNewDependant(zinhle)).toEqual({ status: 'accepted', message: 'R100001' });
  expect(await family()).toEqual([['Naledi'], ['Themba'], ['Amo'], ['Zinhle']]);
  expect((await getBeneficiaryDetails('03')).getAddress('postal')?.line).toEqual(['PO Box 7']);

  const certificate = { name: 'birth.pdf', extension: 'pdf', bytes: Uint8Array.of(37, 80) };
  expect(await uploadVeltDocuments('00', [certificate])).toMatchObject({ status: 'accepted' });

  expect(await removeDependant('03', 'Other reason', localDay(now))).toMatchObject({ status: 'accepted' });
  expect(await family()).toHaveLength(4);
  expect(await removeDependant('03', 'Other reason', localDay(now))).toMatchObject({ status: 'refused' });
});

test('a consent is refused, given and withdrawn', async () => {
  const status = async () => (await getUserConsents('00')).getUserConsent('DIRECT MARKETING');
  const answer = (granted: boolean) => saveConsent('00', 'DIRECT MARKETING', [{ sequence: '410', granted }]);
  expect(await status()).toBeNull();
  await answer(false);
  expect(await status()).toBe('rejected');
  await answer(true);
  expect(await status()).toBe('active');
  await revokeVeltConsent('00', 'DIRECT MARKETING');
  expect(await status()).toBe('inactive');
  expect(await saveConsent('00', 'UNKNOWN', [])).toMatchObject({ status: 'refused' });
});

test('both back ends return the same claims', async () => {
  const { claims, args } = await getClaims();
  const inShort = await getClaimsV2(DateRange.order(args.to, today()));
  expect(claims.length).toBeGreaterThan(10);
  expect(inShort.map(({ claimNumber }) => claimNumber)).toEqual(claims.map(({ claimNumber }) => claimNumber));
});

test('each person of the family has limits, and every limit has a name', async () => {
  const classification = classificationFor('PL240', await getBenefitsClassification());
  const shared = (await getFamilyBenefits(lastYear)).groupedBenefits(classification);
  const own = (await getDependentBenefits(lastYear)).groupedBenefits(classification);
  expect([...own.keys()]).toEqual((await getBeneficiaries()).getList().map(({ resource }) => resource.id));
  for (const { details } of [...shared, ...[...own.values()].flat()]) expect(details).not.toBe('');
});

test('documents exist only for periods that have ended', async () => {
  const documents = await Promise.all([
    getMembershipLetter(),
    getPDFTaxCertificate(lastYear),
    getPDFStatement(`${lastYear}-3`),
    getPurselyStatements(`${lastYear}-12`),
  ]);
  for (const { bytes } of documents) expect(String.fromCharCode(...bytes.slice(0, 4))).toBe('%PDF');
  const thisMonth = `${now.getFullYear()}-${now.getMonth() + 1}`;
  await expect(getPDFStatement(thisMonth)).rejects.toMatchObject({ outcome: 'not found' });

  const [guide] = await getSchemeBrochures();
  expect((await fetch(guide?.pdf ?? '')).status).toBe(200);
});

test('a trip is quoted and insured', async () => {
  const naledi = await getBeneficiaryDetails('00');
  const days = { dateFrom: '2027-03-01', dateTo: '2027-03-08' };
  const travellers = [{ dateOfBirth: '1988-04-12' }];
  const quote = await requestTravelInsuranceQuotation(
    { tripType: 'W2', purposeOfTravel: 'L', ...days, travellers },
    naledi,
  );
  const policy = await confirmTravelInsuranceRequest({ referenceNumber: quote.reference, travellers: [] }, naledi);
  expect(policy).toMatchObject({ policyId: 'P9001', ActualPolicyNo: 'TP9001' });
});
