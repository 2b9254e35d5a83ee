import { StyleSheet, View } from 'react-native';
import { boldText, largeText, textStyleColor } from '../../core/style';
import { BasicInfoButton } from '../../kit/health/BasicInfoButton';
import { showBottomModal } from '../../kit/health/BottomModal';
import { Text } from '../../kit/Text';

interface Props {
  title: string;
  subtitle?: string;
  /** What a sheet says about it; without one there is no button. */
  about?: Parameters<typeof showBottomModal>[0];
}

/** The head of a part of the record, and the way to what it means. */
export const SectionTitle = ({ title, subtitle, about }: Props) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <Text heading={2} style={[largeText, boldText, textStyleColor('App', 'color1')]}>
        {title}
      </Text>
      {subtitle && <Text style={textStyleColor('App', 'color1')}>{subtitle}</Text>}
    </View>
    {about && <BasicInfoButton label={`About ${title}`} onTap={() => showBottomModal(about)} />}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flexShrink: 1 },
});
