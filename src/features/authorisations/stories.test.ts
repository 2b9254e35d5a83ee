import { getPreAuthorisations } from '../../clients/administrator/authorisations';
import { identity } from '../../core/session';
import { authorisationStories } from './stories';

jest.mock('../../clients/administrator/authorisations');

test.each([
  ['00', '02', '02'],
  ['01', '00', '01'],
  ['01', undefined, '01'],
] as const)('%s, led to the hospital stays of %s, sees those of %s', async (own, beneficiaryNumber, shown) => {
  identity.dependantCode = own;
  const asked = jest.mocked(getPreAuthorisations).mockRejectedValue(new Error('no connection'));
  await expect(authorisationStories({ beneficiaryNumber, dateRange: null, types: [] })).rejects.toThrow();
  expect(asked.mock.lastCall?.[0]).toBe(shown);
});
