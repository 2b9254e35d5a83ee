import { operation } from './legacy.ts';
import { below, type Route } from './router.ts';

/** What the plan pays for. */
export const benefits: Route[] = [
  ...below('/legacy/kelo/v2', [operation('/benefits/classification', () => JSON.stringify(benefitClasses))]),
];

const benefitClasses = [
  ['Doctor visits', 'basics', 'General practitioners and specialists'],
  ['Dentistry', 'basics', 'Check-ups, fillings and cleaning'],
  ['Optometry', 'basics', 'Eye tests, glasses and contact lenses'],
  ['Medicine', 'basics', 'Medicine that your doctor prescribes'],
  ['Hospital stays', 'Hospital', 'Your ward, theatre and the doctors who treat you there'],
  ['Preventive care', 'other', 'Vaccinations and your yearly health check'],
].map(([benefit, classification, details]) => ({
  benefit,
  classification,
  displayName: benefit,
  details,
  unit: 'rand',
}));
