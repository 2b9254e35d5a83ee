import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import edition from '../../../config/appconfig.json';
import { Config } from '../../core/config/Config';
import { Nav, navigation, openPage, PageId, type Screens, settleClosedPages } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import type { Outcome } from './Outcome';
import { ResultPage } from './ResultPage';

const Stack = createNativeStackNavigator<Screens>();
const Host = ({ route: { params } }: NativeStackScreenProps<Screens, 'page'>) => (
  <PageId value={params.id}>{openPage(params.id)?.child ?? <Text>home</Text>}</PageId>
);

const names = () => navigation.getRootState()?.routes.map(({ params }) => (params as Screens['page']).name);

test.each([
  [
    'above the page that covers it',
    () => void Nav.push('/message', <Text>message</Text>),
    ['/', '/message', '/results'],
  ],
  ['above the page to which the member has gone back', () => Nav.closeDownTo('/'), ['/', '/results']],
])('the outcome comes %s, and closes those that asked', async (_, leave, open) => {
  Variables.config = Config.fromMap(edition);
  await render(
    <NavigationContainer ref={navigation} onStateChange={settleClosedPages}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="page" component={Host} initialParams={{ id: 'root', name: '/' }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const sent = Promise.withResolvers<Outcome>();
  const send = jest.fn(() => sent.promise);
  const accepted = () => ({ heading: 'Moved', description: '' });
  await act(async () => void Nav.push('/question', <Text>question</Text>));
  await act(async () => void Nav.push('/results', <ResultPage title="Move" send={send} accepted={accepted} />));
  await act(async () => leave());
  expect(screen.queryByText('Moved')).toBeNull();

  await act(async () => sent.resolve({ success: true, message: null }));
  expect(await screen.findByText('Moved')).toBeTruthy();
  expect(names()).toEqual(open);
  expect(send).toHaveBeenCalledTimes(1);
});
