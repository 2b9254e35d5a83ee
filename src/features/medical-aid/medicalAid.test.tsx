import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { getBenefits } from '../../clients/administrator/benefitEngine';
import { BenefitsV2 } from '../../clients/administrator/benefitEngine/BenefitsV2';
import { getDependentBenefits, getFamilyBenefits } from '../../clients/administrator/benefits';
import { DependentBenefits, FamilyBenefits } from '../../clients/administrator/benefits/BenefitLimits';
import { getBeneficiaries, getCoverage } from '../../clients/administrator/membership';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { Coverage } from '../../clients/administrator/membership/Coverage';
import { BenefitClassification } from '../../clients/legacy/BenefitClassification';
import { getBenefitsClassification } from '../../clients/legacy/benefits';
import { Config } from '../../core/config/Config';
import type { DependantCode } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { identity, notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { benefitName, loadBenefits } from './loadBenefits';
import { MedicalAidBenefitsPage } from './MedicalAidBenefitsPage';
import { SimpleMedicalAidPage } from './SimpleMedicalAidPage';

jest.mock('../../clients/administrator/benefitEngine');
jest.mock('../../clients/administrator/benefits');
jest.mock('../../clients/administrator/membership');
jest.mock('../../clients/legacy/benefits');

const familyOf = (...numbers: string[]) =>
  Beneficiaries.fromMap({ entry: numbers.map((id) => ({ resource: { id, active: true } })) });

beforeEach(() => {
  notifyMemberChange();
  Variables.config = Config.fromMap({ ...edition, isVaultEnabled: true });
  Variables.primaryUser = new User({ memberNumber: '1', planName: 'Flexi 240' });
  identity.dependantCode = '00';
  jest.mocked(getCoverage).mockRejectedValue(new Error('Down'));
});

const MISSING = 'Some services are missing';
const always = ['Membership card', 'Your benefits', 'Claims', 'Authorisations', 'Documents'];
const ofOthers = ['Claims', 'Authorisations', 'Documents'];

test.each([
  ['the principal member', {}, ['Savings wallet', 'Support chat', 'Beneficiaries', ...always]],
  ['a dependant', { number: '01' }, ['Support chat', ...always]],
  ['a member of whom nobody knows who she is', { number: null }, ['Support chat', ...always, MISSING]],
  ['the only member', { family: familyOf('00') }, ['Savings wallet', 'Support chat', ...always]],
  ['a family that fails to load', { family: null }, ['Savings wallet', 'Support chat', ...always, MISSING]],
  ['a plan that fails to load', { planName: null }, ['Support chat', 'Beneficiaries', ...always, MISSING]],
  ['a plan without savings', { planName: 'Basic' }, ['Support chat', 'Beneficiaries', ...always]],
  ['an edition with a menu of its own', { scheme: 'ZPW' }, ['Savings wallet', ...ofOthers]],
])('the menu for %s', async (_, world, titles) => {
  const {
    number = '00',
    family = familyOf('00', '01'),
    planName = 'Flexi 240',
    scheme = 'TSY',
  } = {
    ...(world as {
      number?: DependantCode | null;
      family?: Beneficiaries | null;
      planName?: string | null;
      scheme?: string;
    }),
  };
  identity.dependantCode = number;
  Object.assign(Variables.primaryUser ?? {}, { planName });
  Object.assign(Variables.config ?? {}, { scheme });
  if (family) jest.mocked(getBeneficiaries).mockResolvedValue(family);
  else jest.mocked(getBeneficiaries).mockRejectedValue(new Error('Down'));
  await render(<SimpleMedicalAidPage />);
  await screen.findByText('Claims');
  const shown = ['Savings wallet', 'Support chat', 'Beneficiaries', ...always, MISSING].filter(
    (title) => screen.queryAllByText(title).length > 0,
  );
  expect(shown).toEqual(titles);
});

test('"Your benefits" are those of the signed-in member, not of the main member', async () => {
  identity.dependantCode = '01';
  jest.mocked(getBeneficiaries).mockResolvedValue(familyOf('00', '01'));
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  await render(<SimpleMedicalAidPage />);
  await fireEvent.press(await screen.findByText('Your benefits'));
  expect(push.mock.lastCall?.[1]?.props).toMatchObject({ beneficiaryNumber: '01' });
});

/** A limit of 100, of which 1 is used. */
const limit = (name: string, owner?: string) => ({
  benefitBalance: [
    {
      name,
      unit: { coding: [{ display: owner }] },
      financial: [{ allowedMoney: { value: 100 }, usedMoney: { value: 1 } }],
    },
  ],
});

test.each([
  ['whose number is listed', '01', ['00', '01'], ['Dentist', 'Hospital']],
  ['without limits of his own', '02', ['00', '02'], []],
  ['who is the only member', '00', ['00'], ['Dentist', 'Hospital']],
] as const)('loads the benefits of a beneficiary %s', async (_, number, family, names) => {
  MedicalAidBloc.beneficiaries = familyOf(...family);
  jest
    .mocked(getDependentBenefits)
    .mockResolvedValue(DependentBenefits.fromMap({ insurance: [limit('Dentist', 'Themba (01)')] }));
  jest.mocked(getFamilyBenefits).mockResolvedValue(FamilyBenefits.fromMap({ insurance: [limit('Hospital')] }));
  expect((await loadBenefits(number)).benefits.map(benefitName)).toEqual(names);
  const year = String(new Date().getFullYear());
  for (const ask of [getDependentBenefits, getFamilyBenefits]) expect(ask).toHaveBeenLastCalledWith(year);

  // The scheme's names for the benefits are missing too.
  jest.mocked(getFamilyBenefits).mockRejectedValue(new Error('Down'));
  const { benefits, missing } = await loadBenefits(number);
  const isThere = names.length > 0;
  expect([benefits.map(benefitName), missing]).toEqual([names.slice(0, 1), isThere ? ['benefits', 'amounts'] : []]);
});

test("names a benefit as the beneficiary's plan does, and forgets the names when the member changes", async () => {
  const names = (...rows: [displayName: string, plan: string][]) =>
    jest
      .mocked(getBenefitsClassification)
      .mockResolvedValueOnce(
        rows.map(([displayName, plan]) => BenefitClassification.fromMap({ benefit: 'Dentist', displayName, plan })),
      );
  const plans = {
    entry: [{ resource: { id: '00', grouping: { plan: 'A' } } }, { resource: { id: '01', grouping: { plan: 'B' } } }],
  };
  jest.mocked(getCoverage).mockResolvedValue(Coverage.fromMap(plans));
  jest
    .mocked(getDependentBenefits)
    .mockResolvedValue(DependentBenefits.fromMap({ insurance: [limit('Dentist', '(01)'), limit('Dentist', '(02)')] }));
  jest.mocked(getFamilyBenefits).mockResolvedValue(FamilyBenefits.fromMap({ insurance: [] }));
  names(['Teeth', 'B'], ['Smile', 'A']);
  expect((await loadBenefits('01')).benefits.map(benefitName)).toEqual(['Teeth']);
  // The cover was read before he joined. Then the member's own plan counts.
  expect((await loadBenefits('02')).benefits.map(benefitName)).toEqual(['Smile']);

  notifyMemberChange();
  names(['Dental care', 'B']);
  expect((await loadBenefits('01')).benefits.map(benefitName)).toEqual(['Dental care']);

  // A new plan may have no names yet.
  MedicalAidBloc.coverage = Coverage.fromMap({ entry: [{ resource: { id: '01', grouping: { plan: 'C' } } }] });
  expect(await loadBenefits('01')).toMatchObject({ benefits: [{ name: 'Dentist' }], missing: ['amounts'] });

  notifyMemberChange();
  jest.mocked(getBenefitsClassification).mockRejectedValueOnce(new Error('Down'));
  expect(await loadBenefits('01')).toMatchObject({ benefits: [{ name: 'Dentist' }], missing: ['amounts'] });
});

test('does not show an unknown amount as 0', async () => {
  Object.assign(Variables.config ?? {}, { veltConfig: {} });
  const money = (value: number | null) => ({ value, unit: 'R' });
  const benefit = (name: string, value: number | null) =>
    BenefitsV2.fromMap({ benefit: name, allowedMoney: money(9), usedMoney: money(9), availableAmount: money(value) });
  jest.mocked(getBenefits).mockResolvedValue([benefit('Dentist', 0), benefit('Hospital', null)]);
  await render(<MedicalAidBenefitsPage title="Benefits" beneficiaryNumber="02" />);
  await screen.findByText('Hospital');
  expect(getBenefits).toHaveBeenLastCalledWith('02');
  expect(screen.getAllByText(/^(R\s|Not known yet)/).map(({ children }) => children[0])).toEqual([
    'R\u00A00',
    'Not known yet',
  ]);
});
