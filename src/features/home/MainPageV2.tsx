import { type ComponentType, type ReactNode, useCallback, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Nav } from '../../core/Nav';
import { colour } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { checkAPIConnection, useConnection } from '../../kit/loading/ConnectivityWidget';
import { useStaleContent } from '../../kit/loading/StaleContent';
import { AboveTabsContext, Page } from '../../kit/Page';
import { PageErrorBoundary } from '../../kit/PageErrorBoundary';
import { TablePage } from '../../kit/TablePage';
import { fill } from '../../kit/theme/layout';
import { useBack } from '../../kit/useBack';
import { readAvatarShown } from '../../kit/user/AvatarToggleWidget';
import { scrollToTop } from '../../kit/useScrollToTop';
import { ViewSwitcher } from '../../kit/ViewSwitcher';
import { DynamicWidgetsPage } from '../feed/views';
import { DorvFeedWidget } from './DorvFeedWidget';
import { navigationTabs } from './navigationTabs';
import { TabBar } from './TabBar';

/** The tab that the home opens with, or the first one if there are fewer. */
const MIDDLE_TAB = 2;

function TabPage({ path }: { path: string }) {
  if (path.includes('mainFeed')) return <DorvFeedWidget />;
  if (path.includes('get/feed')) return <DynamicWidgetsPage path={path} mode="normal" />;
  return Nav.knows(path) ? <TablePage name={path} /> : <Page appBar={<AppBarWidget />} />;
}

/** The home with tabs. */
function MainPageV2() {
  const [tabs] = useState(() => {
    const named = navigationTabs();
    return named.length > 0 ? named : [{ label: '', icon: 0, path: 'mainFeed' }];
  });
  const home = tabs[MIDDLE_TAB] ? MIDDLE_TAB : 0;
  const [selected, setSelected] = useState(home);
  const goHome = useCallback(() => setSelected(home), [home]);
  useBack(selected === home ? undefined : goHome);
  // A tab renders when it is first opened, and then stays mounted to keep its scroll position.
  const [opened, setOpened] = useState<readonly number[]>([selected]);
  useStaleContent(useConnection() === 'unreachable' ? 'no connection' : null, checkAPIConnection);
  const select = (index: number) => {
    if (index === selected) scrollToTop();
    setSelected(index);
    if (!opened.includes(index)) setOpened([...opened, index]);
  };
  const views = opened.map((index) => {
    const path = tabs[index]?.path ?? '';
    return {
      key: path,
      content: (
        <PageErrorBoundary>
          <TabPage path={path} />
        </PageErrorBoundary>
      ),
    };
  });
  return (
    <View style={[fill, { backgroundColor: colour('page') }]}>
      <AboveTabs>
        <ViewSwitcher views={views} chosen={tabs[selected]?.path ?? ''} />
      </AboveTabs>
      {tabs.length > 1 && <TabBar tabs={tabs} selected={selected} onSelect={select} />}
    </View>
  );
}

/** Reads the avatar setting first, because the layout depends on it. */
export async function loadMainPageV2(): Promise<ComponentType> {
  await readAvatarShown();
  return MainPageV2;
}

/** Removes the bottom safe area from the pages, because the tab bar below them already keeps clear of it. */
function AboveTabs({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  return (
    <AboveTabsContext value>
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>{children}</SafeAreaInsetsContext>
    </AboveTabsContext>
  );
}
