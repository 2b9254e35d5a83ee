import { StyleSheet, View } from 'react-native';
import { useObserver } from '../../core/Observer';
import { boldText, getColor, largeText } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { listColumn } from '../../kit/theme/layout';
import { UserManagementBloc } from '../accounts';
import { useNotificationPopup } from '../notifications/views';
import { Services } from './Services';

/** The home with a greeting and the services. */
export function MainPageV3() {
  useNotificationPopup();
  const [name] = useObserver(UserManagementBloc.userStream)?.firstName?.split(' ') ?? [];
  return (
    <Page
      appBar={<AppBarWidget backgroundColor={getColor('MainPageV3', 'color1')} />}
      background={getColor('MainPageV3', 'color5')}
      flush
    >
      {name && (
        <View style={[listColumn, styles.greeting]}>
          <Text heading={2} style={[largeText, boldText]}>{`Hello ${name}`}</Text>
        </View>
      )}
      <Services />
    </Page>
  );
}

const styles = StyleSheet.create({ greeting: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 15 } });
