import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { Text } from 'react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { Config } from '../../../core/config/Config';
import { navigation, openPage, PageId, type Screens, settleClosedPages } from '../../../core/Nav';
import { Variables } from '../../../core/Variables';
import { Overlays } from '../../../kit/prompts/overlays';

const Stack = createNativeStackNavigator<Screens>();
const Host = ({ route: { params } }: NativeStackScreenProps<Screens, 'page'>) => (
  <PageId value={params.id}>{openPage(params.id)?.child ?? <Text>home</Text>}</PageId>
);

/** The names of the open pages, the first one first. */
export const names = () => navigation.getRootState()?.routes.map(({ params }) => (params as Screens['page']).name);

/** The app with an empty home. Pages open above it by `Nav`. */
export async function open(): Promise<void> {
  Variables.config = Config.fromMap(edition);
  await render(
    <>
      <NavigationContainer ref={navigation} onStateChange={settleClosedPages}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="page" component={Host} initialParams={{ id: 'root', name: '/' }} />
        </Stack.Navigator>
      </NavigationContainer>
      <Overlays />
    </>,
  );
}
