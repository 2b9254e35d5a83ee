import { StyleSheet, View } from 'react-native';
import { useObserver } from '../../../core/Observer';
import { boldText, colour } from '../../../core/style';
import { showError } from '../../../kit/prompts/showError';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { listColumn } from '../../../kit/theme/layout';
import { useTask } from '../../../kit/useTask';
import { AppIcon } from '../AppIcon';
import { MarkedText } from '../MarkedText';
import { RunningIcon } from '../RunningIcon';
import { sharePdfFile } from './sharePdfFile';

export function ShareReport() {
  const task = useTask();
  const isSharing = useObserver(task.loading) !== null;
  const white = colour('onDark');
  const share = () => task.commit(sharePdfFile).catch((error) => showError(error, { title: 'Share my full PHR' }));
  return (
    <View style={[listColumn, styles.block]}>
      <View style={styles.row}>
        <View style={styles.words}>
          <MarkedText text="Share my full PHR with my *healthcare provider*" />
        </View>
        <Touchable
          label="Share now"
          aria-busy={isSharing}
          onPress={isSharing ? undefined : () => void share()}
          ripple={white}
          style={[styles.button, { backgroundColor: colour('main') }]}
        >
          <Text style={[boldText, { color: colour('onDark') }]}>Share now</Text>
          <View style={[styles.divider, { backgroundColor: white }]} />
          {isSharing ? <RunningIcon color={white} size={20} /> : <AppIcon name="share" color={white} size={20} />}
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: 20 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 15 },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 20, borderRadius: 26 },
  divider: { width: 1, height: 22 },
});
