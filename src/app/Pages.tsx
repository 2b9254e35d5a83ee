import { DefaultTheme, NavigationContainer, useFocusEffect } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ReactElement, useCallback, useEffect } from 'react';
import { Platform } from 'react-native';
import { signedIn } from '../core/appEvents';
import { LogUtils } from '../core/log/LogUtils';
import {
  Nav,
  navigation,
  openPage,
  PageId,
  type PageName,
  runBackHandler,
  type Screens,
  settleClosedPages,
} from '../core/Nav';
import { environment } from '../core/platform/environment';
import { getParams } from '../core/utils';
import { configuration } from '../core/Variables';
import { ConsentGate } from '../features/consents/views';
import { RoutePage } from '../features/home/views';
import { PageErrorBoundary } from '../kit/PageErrorBoundary';
import { TablePage } from '../kit/TablePage';
import { TapGuard } from '../kit/TapGuard';
import { useReducedMotion } from '../kit/useReducedMotion';
import { useRestoreFocus } from '../kit/useRestoreFocus';
import { createPageStack } from './PageStack';

const Stack = createPageStack<Screens>();
const ROOT: Screens['page'] = { id: 'root', name: '/' };
const GALLERY = '/gallery';
/** Without this the navigator's grey shows until a page is drawn. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#FFFFFF' } };
const firstState = { routes: [{ name: 'page' as const, params: ROOT }] };

let openedAt: string | null = null;

/**
 * Local builds only: the address can open a page that nothing links to yet. "/gallery" opens at once, and
 * "/?page=/claims-page" opens that page above the home after the sign-in.
 */
function openNamed(): void {
  if (!environment.isLocalBuild) return;
  if (openedAt === GALLERY) void Nav.open(GALLERY);
  let { page } = getParams(openedAt ?? '');
  signedIn.add('named_page', async () => {
    const wanted = page;
    page = undefined;
    if (wanted) await Nav.open(wanted);
  });
}

/**
 * The address shows the current page. A reload starts at the first page all the same: it signs out, and a page that was
 * pushed as an element can't be rebuilt from its address.
 */
const linking = {
  // A phone has no address. Asking for one would leave the screen empty between the splash screen and the first page.
  enabled: Platform.OS === 'web',
  prefixes: [],
  getStateFromPath: (path: string) => {
    openedAt ??= path;
    return firstState;
  },
  getPathFromState: (state: { routes: { params?: object }[] }) => {
    const { id, name } = (state.routes.at(-1)?.params ?? ROOT) as Screens['page'];
    // The browser's "back" goes to the latest page with the same address, so each needs its own.
    if (name !== ROOT.name && !Nav.knows(name)) return `/page?${id}`;
    // A page name may lack the first slash.
    return name.startsWith('/') ? name : `/${name}`;
  },
};

function PageHost({ route }: NativeStackScreenProps<Screens, 'page'>): ReactElement | null {
  const { id, name } = route.params;
  const isRoot = name === ROOT.name;
  const page = openPage(id);
  const hasGone = !isRoot && !page;

  useRestoreFocus();

  // Counts a page each time it is shown, also on the way back.
  useFocusEffect(useCallback(() => void LogUtils.log('screen_view', { screen_name: name }), [name]));

  // The browser's "forward" can lead to a page that was closed.
  useEffect(() => {
    if (hasGone) Nav.close(id);
  }, [hasGone, id]);
  if (hasGone) return null;

  return (
    <PageId value={id}>
      <PageErrorBoundary>
        <ConsentGate name={name}>
          {isRoot ? <RoutePage /> : (page?.child ?? <TablePage name={name as PageName} />)}
        </ConsentGate>
      </PageErrorBoundary>
      <TapGuard />
    </PageId>
  );
}

/** iOS uses `animationDuration` only with "simple_push". */
const sliding = {
  animation: Platform.OS === 'ios' ? 'simple_push' : 'slide_from_right',
  animationDuration: 200,
} as const;

export function Pages(): ReactElement {
  const slide = useReducedMotion() ? ({ animation: 'none' } as const) : sliding;
  return (
    <NavigationContainer
      ref={navigation}
      linking={linking}
      theme={theme}
      onReady={openNamed}
      onStateChange={settleClosedPages}
      documentTitle={{ formatter: (options) => options?.title ?? configuration().appName }}
    >
      <Stack.Navigator
        screenOptions={{ headerShown: false, ...slide }}
        screenListeners={{ beforeRemove: runBackHandler }}
      >
        <Stack.Screen name="page" component={PageHost} initialParams={ROOT} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
