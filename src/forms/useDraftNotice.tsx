import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkButton } from '../kit/buttons/LinkButton';
import { Text } from '../kit/Text';

/**
 * Says that the answers come from an earlier try, and offers to start again. Give `formKey` to the form as its `key`: it
 * changes when she does so, which empties the form.
 */
export function useDraftNotice(isRestored: boolean, clear: () => void) {
  const [isOld, setOld] = useState(isRestored);
  const startAgain = () => {
    clear();
    setOld(false);
  };
  return { formKey: String(isOld), draftNotice: isOld && <DraftNotice startAgain={startAgain} /> };
}

const DraftNotice = ({ startAgain }: { startAgain: () => void }) => (
  <View style={styles.line}>
    <Text style={styles.words}>We kept your answers from last time.</Text>
    <LinkButton label="Start again" onPress={startAgain} />
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
  },
  words: { flexShrink: 1 },
});
