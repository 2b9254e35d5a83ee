import { act, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Api } from '../../core/http/Api';
import { getString, Variables } from '../../core/Variables';
import { Page } from '../Page';
import { Text } from '../Text';
import { ConnectivityWidget, checkAPIConnection } from './ConnectivityWidget';

test('shows its content once there is a connection, and keeps it when the connection is lost', async () => {
  Variables.config = Config.fromMap(edition);
  const asked = jest.spyOn(Api, 'testConnection').mockImplementation(() => {});
  const answer = (isConnected: boolean) => act(() => asked.mock.lastCall?.[0](isConnected));
  const sight = () => [getString().noConnection, 'Sleep well'].map((text) => screen.queryByText(text) !== null);
  await render(
    <Page>
      <ConnectivityWidget>
        <Text>Sleep well</Text>
      </ConnectivityWidget>
    </Page>,
  );
  await answer(false);
  expect(sight()).toEqual([true, false]);
  for (const isConnected of [true, false]) {
    await act(checkAPIConnection);
    await answer(isConnected);
    expect(sight()).toEqual([!isConnected, true]);
  }
});
