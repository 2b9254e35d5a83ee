import Ambulance from 'lucide-react-native/icons/ambulance';
import Menu from 'lucide-react-native/icons/menu';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Logo } from '../../kit/drawings/Logo';
import { IconButton } from '../../kit/IconButton';
import { Beneath } from '../../kit/loading/Beneath';
import { checkAPIConnection, useConnection } from '../../kit/loading/ConnectivityWidget';
import { OldContentBand, useOldContent } from '../../kit/loading/OldContent';
import { PageGuard } from '../../kit/PageGuard';
import { TablePage } from '../../kit/TablePage';
import { fill } from '../../kit/theme/layout';
import { DynamicWidgetsPage } from '../feed';
import { DorvFeedWidget } from './DorvFeedWidget';
import { HomeDrawer } from './HomeDrawer';
import { navigationTabs } from './navigationTabs';
import { TabBar } from './TabBar';
import { useEdgeSwipe } from './useEdgeSwipe';
import { useHomeShown } from './useHomeShown';

/** The tab that the home opens with. An edition with fewer begins at its first. */
const MIDDLE = 2;

/** Support has a tab of its own. */
const LEFT = ['last_conversation'];

const isFeed = (path: string): boolean => path.includes('get/feed');

function TabPage({ path }: { path: string }) {
  if (path.includes('mainFeed')) return <DorvFeedWidget />;
  if (isFeed(path)) return <DynamicWidgetsPage path={path} mode="normal" hasBar />;
  return Object.hasOwn(Nav.routes, path) ? <TablePage name={path} /> : null;
}

/** The home whose parts lie behind tabs. */
export function MainPageV2() {
  useHomeShown(LEFT);
  const [tabs] = useState(() => {
    const named = navigationTabs();
    return named.length > 0 ? named : [{ label: '', icon: 0, path: 'mainFeed' }];
  });
  const [selected, setSelected] = useState(tabs[MIDDLE] ? MIDDLE : 0);
  // A part is drawn when it is first opened, and keeps its place from then on.
  const [opened, setOpened] = useState<readonly number[]>([selected]);
  const [hasDrawer, setDrawer] = useState(false);
  useOldContent(useConnection() === 'unreachable' ? 'no connection' : null, checkAPIConnection);
  const select = (index: number) => {
    setSelected(index);
    if (!opened.includes(index)) setOpened([...opened, index]);
  };
  const openDrawer = () => setDrawer(true);
  return (
    <View {...useEdgeSwipe(openDrawer)} style={[fill, { backgroundColor: getColor('App', 'color5') }]}>
      {/* A page of the route table brings a bar of its own. */}
      {!tabs[selected]?.path.startsWith('/') && (
        <>
          <HomeBar onMenu={openDrawer} />
          <OldContentBand />
        </>
      )}
      <View style={fill}>
        {tabs.map(
          ({ path }, index) =>
            opened.includes(index) && (
              <View key={path} style={[StyleSheet.absoluteFill, index !== selected && styles.hidden]}>
                <Beneath isCovered={index !== selected}>
                  <Inside hasBar={!path.startsWith('/')}>
                    <PageGuard>
                      <TabPage path={path} />
                    </PageGuard>
                  </Inside>
                </Beneath>
              </View>
            ),
        )}
      </View>
      {tabs.length > 1 && <TabBar tabs={tabs} selected={selected} onSelect={select} />}
      {hasDrawer && <HomeDrawer onClose={() => setDrawer(false)} />}
    </View>
  );
}

/** The bars of the home keep clear of the phone's edges: what lies between them need not. */
function Inside({ hasBar, children }: { hasBar: boolean; children: ReactNode }) {
  const insets = useSafeAreaInsets();
  return (
    <SafeAreaInsetsContext value={{ ...insets, top: hasBar ? 0 : insets.top, bottom: 0 }}>
      {children}
    </SafeAreaInsetsContext>
  );
}

/** A finger can also pull the menu in from the edge. */
function HomeBar({ onMenu }: { onMenu: () => void }) {
  const white = getColor('MainPageV2', 'color5');
  return (
    <AppBarWidget
      backgroundColor={getColor('MainPageV2', 'color1')}
      leading={
        <View style={styles.leading}>
          <IconButton
            icon={Ambulance}
            label={getString().emergency}
            color={white}
            onPress={() => void Nav.push('/emergency')}
          />
          <IconButton icon={Menu} label="Menu" color={white} onPress={onMenu} />
        </View>
      }
      title={
        <View role="heading" aria-level={1} aria-label={configuration().appName ?? ''}>
          <Logo width={90} color={white} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  leading: { flexDirection: 'row' },
});
