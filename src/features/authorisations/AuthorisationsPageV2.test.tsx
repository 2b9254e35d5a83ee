import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import {
  getPreAuthorisations,
  getPreAuthorisationsDetails,
  medicationAuthorisations,
} from '../../clients/administrator/authorisations';
import {
  PreAuthorisations,
  PreAuthorisationsAdaptor,
} from '../../clients/administrator/authorisations/PreAuthorisations';
import { Config } from '../../core/config/Config';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { AuthorisationsPageV2 } from './AuthorisationsPageV2';

jest.mock('../../clients/administrator/authorisations');
jest.mock('../../clients/administrator/membership');

test('a dependant sees his own medicine and hospital stays', async () => {
  Variables.config = Config.fromMap(edition);
  identity.dependantCode = '01';
  const stay = { resource: { identifier: [{ system: 'AuthorisationNumber', value: 'A1' }] } };
  const stays = jest
    .mocked(getPreAuthorisations)
    .mockResolvedValue(new PreAuthorisationsAdaptor(PreAuthorisations.fromMap({ entry: [stay] })));
  const others = [medicationAuthorisations, getPreAuthorisationsDetails].map((ask) => jest.mocked(ask));
  for (const ask of others) ask.mockRejectedValue(new Error('Down'));
  await render(<AuthorisationsPageV2 />);
  await fireEvent.press(await screen.findByRole('button', { name: /Hospital Authorisation/ }));
  expect([stays, ...others].map(({ mock }) => mock.lastCall)).toEqual([['01'], ['01'], ['A1', '01']]);
});
