import edition from '../../../config/editions/kelo/appconfig.json';
import { getPreAuthorisations, getPreAuthorisationsDetails } from '../../clients/administrator/authorisations';
import {
  PreAuthorisations,
  PreAuthorisationsAdaptor,
} from '../../clients/administrator/authorisations/PreAuthorisations';
import { Config } from '../../core/config/Config';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { HealthStoryBloc } from '../health-story';
import { authorisationStories } from './stories';

jest.mock('../../clients/administrator/authorisations');
jest.mock('../../clients/administrator/membership');

const stay = { resource: { identifier: [{ system: 'AuthorisationNumber', value: 'A1' }] } };

test.each([
  ['00', '02', '02'],
  ['01', '00', '01'],
  ['01', undefined, '01'],
] as const)('%s, led to the hospital stays of %s, sees those of %s', async (own, beneficiaryNumber, shown) => {
  Variables.config = Config.fromMap(edition);
  identity.dependantCode = own;
  const asked = jest
    .mocked(getPreAuthorisations)
    .mockResolvedValue(new PreAuthorisationsAdaptor(PreAuthorisations.fromMap({ entry: [stay] })));
  const details = jest.mocked(getPreAuthorisationsDetails).mockReset().mockRejectedValue(new Error('Down'));
  const [story] = await authorisationStories({ beneficiaryNumber, dateRange: null, types: [] });
  const bloc = new HealthStoryBloc();
  jest.spyOn(bloc, 'wait').mockImplementation((work) => work(new AbortController().signal).catch(() => null));
  await story?.callback?.(bloc);
  expect(asked.mock.lastCall).toEqual([shown]);
  // For the list and for the page that a tap opens.
  expect(details.mock.calls).toEqual(Array(2).fill(['A1', shown]));
});
