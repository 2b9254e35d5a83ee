import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, colour } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { Text } from '../../../kit/Text';

interface Props {
  /** In capitals, as the record has it. */
  title: string | null;
  /** At its end: a date, or a code. */
  aside?: string | null;
  children?: ReactNode;
}

/** One thing within an entry, with what there is to say of it. */
export const RecordLine = ({ title, aside, children }: Props) => (
  <View style={styles.line}>
    <View style={styles.row}>
      <Text style={[boldText, styles.title]}>{toSentenceCase(title)}</Text>
      {aside && <Text style={{ color: colour('hint') }}>{aside}</Text>}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: { gap: 5 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 10 },
  title: { flexShrink: 1 },
});
