import { StyleSheet, View } from 'react-native';
import { type Module, ModuleManagement } from '../../core/ModuleManagement';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { Header } from '../../kit/Header';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { Page } from '../../kit/Page';
import { listColumn } from '../../kit/theme/layout';
import { useIsLow } from '../../kit/useIsLow';
import { HomeBand } from './HomeBand';
import { HomeBar } from './HomeBar';
import { useNotificationPopup } from './useNotificationPopup';

function open({ callback, path }: Module): void {
  if (callback) callback();
  else void Nav.push(path);
}

/** The home with the member's notifications and services. */
export function MainPageV1() {
  useNotificationPopup();
  const [, services] = ModuleManagement.getModules();
  const items = services.map(({ name, icon, description = '' }) => ({ title: name, icon, description }));
  const [indigo, white] = [getColor('MainPageV1', 'color1'), getColor('MainPageV1', 'color5')];
  return (
    <Page appBar={<HomeBar />} band={!useIsLow() && <HomeBand />} background={white} flush>
      <View style={[listColumn, styles.heading]}>{Header.get(getString().myServices, 22)}</View>
      <CustomPlainListWidget items={items} onPress={(index) => services[index] && open(services[index])} />
      {configuration().prominentBranding && <BrandingWidget color={indigo} background={white} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 15 },
});
