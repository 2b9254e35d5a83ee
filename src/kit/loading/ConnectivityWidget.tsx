import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Api } from '../../core/http/Api';
import { Observer, useObserver } from '../../core/Observer';
import { connectivity } from '../../core/platform/connectivity';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { Emblem } from '../drawings/Emblem';
import { Text } from '../Text';
import { LoadingWidget } from './LoadingWidget';

const RETEST_EVERY = 4000;

/** Whether the back end can be reached, as every wrapper of the app last heard. */
const connection = new Observer<'untested' | 'reachable' | 'unreachable'>('untested');
let isChecking = false;

function checkAPIConnection(): void {
  if (isChecking) return;
  isChecking = true;
  Api.testConnection((isConnected) => {
    isChecking = false;
    connection.setValue(isConnected ? 'reachable' : 'unreachable');
  });
}

/** The busy view tells the member that the button did something. */
function checkAtOnce(): void {
  connection.setValue('untested');
  checkAPIConnection();
}

interface Props {
  children: ReactNode;
  /** Gives the offline view a second button, for pages that one can leave. */
  onCancel?: () => void;
}

/** Shows its content only while the back end can be reached. */
export function ConnectivityWidget({ children, onCancel }: Props) {
  const state = useObserver(connection);
  useEffect(() => {
    checkAPIConnection();
    return connectivity.listen(checkAPIConnection);
  }, []);
  useEffect(() => {
    if (state !== 'unreachable') return;
    const retests = setInterval(checkAPIConnection, RETEST_EVERY);
    return () => clearInterval(retests);
  }, [state]);

  if (state === 'reachable') return children;
  const background = getColor('ConnectivityWidget', 'color1');
  if (state === 'untested') return <LoadingWidget background={background} />;
  return (
    <View style={[styles.offline, { backgroundColor: background }]}>
      <Emblem asset="assets/animations/kelo_no_network_no_bg.json" size={80} onDark />
      <Text style={[xlargeText, boldText, textStyleColor('ConnectivityWidget', 'color5'), styles.message]}>
        {getString().noConnection}
      </Text>
      <WhiteOutlineButton label="Check connection" onPress={checkAtOnce} />
      {onCancel && <WhiteOutlineButton label={getString().cancel} onPress={onCancel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  offline: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 10 },
  message: { textAlign: 'center' },
});
