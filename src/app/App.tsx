import { type ReactElement, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { loadConfiguration } from '../core/config/loadConfiguration';
import { LogUtils } from '../core/log/LogUtils';
import { loadFonts } from '../core/platform/fonts';
import { ErrorPage } from '../kit/prompts/ErrorPage';
import { InfoPopups } from '../kit/prompts/InfoPopups';
import { fonts } from '../kit/theme/fonts';
import { Pages } from './Pages';

type Load = 'running' | 'failed' | 'done';

/** Loads once when first shown and once for each press of "Reload": a load signs everybody out. */
function useConfiguration(): [Load, () => void] {
  const [load, setLoad] = useState<Load>('running');

  useEffect(() => {
    if (load !== 'running') return;
    const lettering = loadFonts(fonts).catch((error) => LogUtils.log('fonts', error));
    Promise.all([loadConfiguration(), lettering]).then(
      () => setLoad('done'),
      (error) => {
        void LogUtils.log('config', error);
        setLoad('failed');
      },
    );
  }, [load]);

  return [load, () => setLoad('running')];
}

const screens: Record<Load, (reload: () => void) => ReactElement | null> = {
  running: () => null,
  failed: (reload) => (
    <ErrorPage
      title="Error"
      heading="Error loading app"
      description={'Please check your\nInternet connection'}
      label="Reload"
      onPress={reload}
    />
  ),
  done: () => (
    <>
      <Pages />
      <InfoPopups />
    </>
  ),
};

export function App(): ReactElement {
  const [load, reload] = useConfiguration();
  return (
    <SafeAreaProvider>
      <StatusBar barStyle="light-content" />
      <View style={styles.app}>{screens[load](reload)}</View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: '#FFFFFF' } });
