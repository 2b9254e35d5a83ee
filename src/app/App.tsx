import { type ReactElement, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { StartErrorPage } from '../features/home';
import { TextDialogs } from '../forms/pickers/TextDialogs';
import { InfoPopups } from '../kit/prompts/InfoPopups';
import { load } from './load';
import { Pages } from './Pages';
import { StartSign } from './StartSign';

type Outcome = 'running' | 'failed' | 'done';

/** One load when the app starts and one for each press of "Reload", never more: a load signs everybody out. */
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

const screens: Record<Outcome, (reload: () => void) => ReactElement> = {
  running: () => <StartSign />,
  failed: (reload) => <StartErrorPage onReload={reload} />,
  done: () => (
    <>
      <Pages />
      <InfoPopups />
      <TextDialogs />
    </>
  ),
};

export function App({ firstLoad }: { firstLoad: Promise<boolean> }): ReactElement {
  const [outcome, reload] = useLoad(firstLoad);
  return (
    <SafeAreaProvider>
      <StatusBar barStyle="light-content" />
      <View style={styles.app}>{screens[outcome](reload)}</View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: '#FFFFFF' } });
