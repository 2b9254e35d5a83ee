import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { getPreAuthorisations, medicationAuthorisations } from '../../clients/administrator/authorisations';
import { Config } from '../../core/config/Config';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { AuthorisationsPageV2 } from './AuthorisationsPageV2';

jest.mock('../../clients/administrator/authorisations');

test('a dependant sees his own medicine and hospital stays', async () => {
  Variables.config = Config.fromMap(edition);
  identity.dependantCode = '01';
  const asked = [getPreAuthorisations, medicationAuthorisations].map((ask) => jest.mocked(ask));
  for (const ask of asked) ask.mockRejectedValue(new Error('Down'));
  await render(<AuthorisationsPageV2 />);
  expect(await screen.findByText("This didn't load")).toBeOnTheScreen();
  expect(asked.map(({ mock }) => mock.lastCall)).toEqual([['01'], ['01']]);
});
