import { act, render, screen } from '@testing-library/react-native';
import appConfig from '../../../../config/editions/kelo/appconfig.json';
import { getCoverage } from '../../../clients/administrator/membership';
import { Coverage } from '../../../clients/administrator/membership/Coverage';
import { Config } from '../../../core/config/Config';
import { links } from '../../../core/platform/links';
import { identity } from '../../../core/session';
import { Variables } from '../../../core/Variables';
import { CarescoutPage } from './CarescoutPage';

jest.mock('../../../clients/administrator/membership');

test("an edition's own search opens with the member's plan, and not at all once she has left", async () => {
  const providerLocatorConfig = { useProviderLocatorUrl: true, providerLocatorUrl: 'https://kelo.example/find' };
  Variables.config = Config.fromMap({ ...appConfig, providerLocatorConfig });
  identity.dependantCode = '00';
  const { promise: cover, resolve: arrive } = Promise.withResolvers<Coverage>();
  jest.mocked(getCoverage).mockReturnValue(cover);
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  await render(<CarescoutPage />);
  await screen.unmount();
  await render(<CarescoutPage />);
  expect(open).not.toHaveBeenCalled();
  await act(async () => arrive(Coverage.fromMap({ entry: [{ resource: { id: '00', grouping: { plan: 'GOLD' } } }] })));
  expect(open.mock.calls).toEqual([['https://kelo.example/find?planCode=GOLD']]);
});
