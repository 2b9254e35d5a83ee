import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { Dimensions, StatusBar, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { useObserver } from '../core/Observer';
import { slowTap } from '../core/tapOnItsWay';
import { getString } from '../core/Variables';
import { cancelStart, startUp } from '../features/home';
import { StartErrorPage } from '../features/home/views';
import { BusyOverlay } from '../kit/loading/BusyOverlay';
import { Inert } from '../kit/loading/Inert';
import { Overlays } from '../kit/prompts/overlays';
import { noteTouch } from '../kit/TapGuard';
import { load } from './load';
import { Pages } from './Pages';
import { SplashScreen } from './SplashScreen';

type Outcome = 'running' | 'failed' | 'done';

/** Loads once at the start and once per press of "Reload". No other time: a load signs everybody out. */
function useLoad(firstLoad: Promise<boolean>): [Outcome, () => void] {
  const [running, setRunning] = useState(firstLoad);
  const [outcome, setOutcome] = useState<Outcome>('running');
  useEffect(() => {
    void running.then((succeeded) => setOutcome(succeeded ? 'done' : 'failed'));
  }, [running]);

  const reload = () => {
    setOutcome('running');
    setRunning(load());
  };
  return [outcome, reload];
}

/**
 * After the sign-in the current page stays visible, covered by a spinner, until the home can be drawn. The same after a tap
 * whose page needs long to open.
 */
function Covered({ children }: { children: ReactNode }) {
  const isStarting = useObserver(startUp) === 'running';
  const cancelTap = useObserver(slowTap);
  return (
    <>
      <Inert isCovered={isStarting || cancelTap !== null}>{children}</Inert>
      {isStarting && <BusyOverlay text={getString().loggingIn} onCancel={cancelStart} />}
      {!isStarting && cancelTap && <BusyOverlay atOnce onCancel={cancelTap} />}
    </>
  );
}

const screens: Record<Outcome, (reload: () => void) => ReactElement> = {
  running: () => <SplashScreen />,
  failed: (reload) => <StartErrorPage onReload={reload} />,
  done: () => (
    <>
      <Covered>
        <Pages />
      </Covered>
      <Overlays />
    </>
  ),
};

/** Phones know their safe area from the start. A browser has to measure it, and would draw nothing until then. */
const noEdges = { top: 0, right: 0, bottom: 0, left: 0 };
const firstMetrics = initialWindowMetrics ?? { frame: { x: 0, y: 0, ...Dimensions.get('window') }, insets: noEdges };

export function App({ firstLoad }: { firstLoad: Promise<boolean> }): ReactElement {
  const [outcome, reload] = useLoad(firstLoad);
  return (
    <SafeAreaProvider initialMetrics={firstMetrics}>
      <StatusBar barStyle="light-content" />
      <View style={styles.app} onStartShouldSetResponderCapture={noteTouch}>
        {screens[outcome](reload)}
      </View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: '#FFFFFF' } });
