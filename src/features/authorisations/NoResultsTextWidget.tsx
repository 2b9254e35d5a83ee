import { StyleSheet, View } from 'react-native';
import { boldText, colour } from '../../core/style';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { Text } from '../../kit/Text';
import { useAnnouncement } from '../../kit/useAnnouncement';

const NOTHING_FOR = "We couldn't find results for";

interface Props {
  /** One of `icons`. */
  icon: number;
  searchText?: string | null;
}

/** Says that a search has found nothing. A screen reader announces it. */
export function NoResultsTextWidget({ icon, searchText }: Props) {
  const live = useAnnouncement(`${NOTHING_FOR} ${searchText ?? ''}`);
  return (
    <View role="status" {...live} style={styles.view}>
      <KeloIcon code={icon} color={colour('main')} size={48} />
      <Text style={styles.text}>{NOTHING_FOR}</Text>
      {searchText && <Text style={[boldText, styles.text]}>{searchText}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: 5, padding: 20 },
  text: { textAlign: 'center' },
});
