import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, colour } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { Text } from '../../../kit/Text';
import { NOT_KNOWN } from './notKnown';

interface Props {
  /** In capitals, as the back end sends it. */
  title: string | null;
  /** A date or a code, at the end of the line. */
  aside?: string | null;
  children?: ReactNode;
}

export const RecordLine = ({ title, aside, children }: Props) => (
  <View style={styles.line}>
    <View style={styles.row}>
      <Text style={[boldText, styles.title]}>{toSentenceCase(title) || NOT_KNOWN}</Text>
      {aside && <Text style={{ color: colour('hint') }}>{aside}</Text>}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: { gap: 5 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 10 },
  // In a browser a long name breaks only at a limit.
  title: { flexShrink: 1, maxWidth: '100%' },
});
