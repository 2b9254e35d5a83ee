import { StyleSheet, View } from 'react-native';
import { boldText, colour, largeText } from '../../core/style';
import { Text } from '../../kit/Text';
import { useIsLargeText } from '../../kit/useIsLargeText';
import { BasicInfoButton } from './BasicInfoButton';
import { showBottomModal } from './BottomModal';

interface Props {
  title: string;
  subtitle?: string;
  /** The text of the info sheet. Without it there is no info button. */
  about?: Parameters<typeof showBottomModal>[0];
}

export function SectionTitle({ title, subtitle, about }: Props) {
  const isLarge = useIsLargeText();
  return (
    <View style={[styles.row, isLarge && styles.wraps]}>
      <View style={styles.words}>
        <Text heading={2} style={[largeText, boldText, { color: colour('main') }]}>
          {title}
        </Text>
        {subtitle && <Text style={{ color: colour('main') }}>{subtitle}</Text>}
      </View>
      {about && <BasicInfoButton label={`About ${title}`} onTap={() => showBottomModal(about)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // With large text a long word needs the whole width.
  wraps: { flexWrap: 'wrap' },
  words: { flexShrink: 1 },
});
