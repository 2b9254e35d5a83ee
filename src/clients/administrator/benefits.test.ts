import { environment } from '../../core/platform/environment';
import { testOperations } from '../__mocks__/operations';
import { BenefitClassification, classificationFor } from '../legacy/BenefitClassification';
import { getBenefitsClassification } from '../legacy/benefits';
import { signedIn } from './__mocks__/signedIn';
import { getDependentBenefits, getFamilyBenefits } from './benefits';
import { DependentBenefits, FamilyBenefits } from './benefits/BenefitLimits';

beforeEach(() => {
  signedIn();
  environment.legacyUrl = 'https://legacy';
});

/** A benefit in the format of both replies. */
const limit = (name: string, allowed: number | null, used?: number, owner?: string) => ({
  benefitBalance: [
    {
      name,
      unit: { coding: [{ display: owner }] },
      financial: [{ allowedMoney: { value: allowed }, usedMoney: { value: used } }],
    },
  ],
});

const rows = [
  { benefit: 'Dentistry', displayName: 'Teeth', unit: 'rand' },
  { benefit: 'Dentistry', displayName: 'Your teeth', unit: 'rand', plan: 'PL240' },
  { benefit: 'Dentistry', displayName: 'Their teeth', plan: 'OTHER' },
].map((row) => BenefitClassification.fromMap(row));
const classified = classificationFor('PL240', rows);
const unclassified = classificationFor('PL240', []);

testOperations({
  getFamilyBenefits: {
    call: () => getFamilyBenefits('2026'),
    sends: 'GET https://admin/memberships/TSY/1/limits/2026',
    reply: { insurance: [limit('Dentistry', 5000, 1)] },
    gives: { insurance: [{}] },
  },
  getDependentBenefits: {
    call: () => getDependentBenefits('2026'),
    sends: 'GET https://admin/memberships/TSY/1/beneficiaries/limits/2026',
    reply: { Response: { resultCode: 404 } },
    gives: { insurance: [] },
  },
  getBenefitsClassification: {
    call: getBenefitsClassification,
    sends: 'POST https://legacy/benefits/classification',
    reply: { response: '[{"benefit":"Dentistry"}]' },
    gives: [{ benefit: 'Dentistry', plan: null }],
  },
});

test.each([
  ['only the used ones', [limit('Dentistry', 1000, 250.5), limit('Optometry', 500, 0)], ['Your teeth 749.5']],
  [
    'all of them if none is used',
    [limit('Dentistry', 1000, 0), limit('Optometry', 500, 0), limit('X', 9)],
    ['Your teeth 1000', 'Optometry 500'],
  ],
  ['none below one rand', [limit('A', 1, 2), limit('B', 0.99, 1), limit('C', null, 1)], ['A -1']],
])('benefits of the family: %s', (_, insurance, expected) => {
  const benefits = FamilyBenefits.fromMap({ insurance }).groupedBenefits(classified);
  expect(benefits.map(({ displayName, balance }) => `${displayName} ${balance}`)).toEqual(expected);
});

describe('benefits of each beneficiary', () => {
  const document = DependentBenefits.fromMap({
    insurance: [
      limit('Dentistry', 5000, 0, 'Naledi Mokwena (00)'),
      limit('Optometry', 900, 0, 'Naledi Mokwena (00)'),
      limit('Dentistry', 5000, 10, 'Themba Mokwena 01'),
      limit('Dentistry', 5000, 10),
      limit('Dentistry', 0.5, 0, 'Amo Mokwena (02)'),
    ],
  });
  const namesIn = (classification: typeof classified) =>
    [...document.groupedBenefits(classification)].map(([number, benefits]) => [
      number,
      benefits.map(({ name }) => name),
    ]);

  test('are those with a name from the scheme', () => {
    expect(namesIn(classified)).toEqual([
      ['00', ['Dentistry']],
      ['01', ['Dentistry']],
    ]);
  });

  test('are all of them if the scheme has no names', () => {
    expect(namesIn(unclassified)).toEqual([
      ['00', ['Dentistry', 'Optometry']],
      ['01', ['Dentistry']],
    ]);
  });

  test('are not those of somebody whose number contains hers', () => {
    const insurance = [limit('Dentistry', 5000, 0, 'Naledi (1)'), limit('Optometry', 900, 0, 'Themba (10)')];
    const groups = DependentBenefits.fromMap({ insurance }).groupedBenefits(unclassified);
    expect(groups.get('1')?.map(({ name }) => name)).toEqual(['Dentistry']);
  });
});
