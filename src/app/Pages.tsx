import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentType, type LazyExoticComponent, lazy, type ReactElement, Suspense, useEffect } from 'react';
import { Nav, navigation, openPage, PageId, type Screens, settleClosedPages } from '../core/Nav';
import { configuration } from '../core/Variables';
import { RoutePage } from '../features/home';
import { LoadingWidget } from '../kit/loading/LoadingWidget';
import { PageGuard } from './PageGuard';

const Stack = createNativeStackNavigator<Screens>();
const ROOT: Screens['page'] = { id: 'root', name: '/' };
const firstState = { routes: [{ name: 'page' as const, params: ROOT }] };

/**
 * The browser's address shows where one is. Opened afresh it leads to the first page, since a reload signs out,
 * and a page pushed as an object has no address of its own.
 */
const linking = {
  prefixes: [],
  getStateFromPath: () => firstState,
  getPathFromState: (state: { routes: { params?: object }[] }) => {
    const { name } = (state.routes.at(-1)?.params ?? ROOT) as Screens['page'];
    return name === ROOT.name || Object.hasOwn(Nav.routes, name) ? name : '/page';
  },
};

const fetched = new Map<string, LazyExoticComponent<ComponentType>>();

async function fetchPage(name: string): Promise<{ default: ComponentType }> {
  const fetch = Nav.routes[name];
  if (!fetch) throw new Error(`No page is named ${name}`);
  return { default: await fetch() };
}

/** A page of the route table; its code comes when it is first opened. */
function tablePage(name: string): ComponentType {
  const page = fetched.get(name) ?? lazy(() => fetchPage(name));
  fetched.set(name, page);
  return page;
}

function PageHost({ route }: NativeStackScreenProps<Screens, 'page'>): ReactElement | null {
  const { id, name } = route.params;
  const isRoot = name === ROOT.name;
  const page = openPage(id);
  const hasGone = !isRoot && !page;

  // The browser's "forward" can lead to a page that was closed.
  useEffect(() => {
    if (hasGone) Nav.close(id);
  }, [hasGone, id]);
  if (hasGone) return null;

  const Shown = isRoot ? RoutePage : tablePage(name);
  return (
    <PageId value={id}>
      <PageGuard onRetry={() => fetched.delete(name)}>
        <Suspense fallback={<LoadingWidget />}>{page?.child ?? <Shown />}</Suspense>
      </PageGuard>
    </PageId>
  );
}

export function Pages(): ReactElement {
  return (
    <NavigationContainer
      ref={navigation}
      linking={linking}
      onStateChange={settleClosedPages}
      documentTitle={{ formatter: () => configuration().appName ?? '' }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="page" component={PageHost} initialParams={ROOT} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
