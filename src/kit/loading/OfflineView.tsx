import { ScrollView, StyleSheet } from 'react-native';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { Emblem } from '../drawings/Emblem';
import { Text } from '../Text';

const KEY = 'ConnectivityWidget';

interface Props {
  /** What the first button says, and does: try again. */
  label: string;
  onPress: () => void;
  /** Gives a second button, for pages that one can leave. */
  onCancel?: () => void;
}

/** Fills the place of what cannot be shown without a connection. */
export const OfflineView = ({ label, onPress, onCancel }: Props) => (
  <ScrollView style={{ backgroundColor: getColor(KEY, 'color1') }} contentContainerStyle={styles.view}>
    <Emblem asset="assets/animations/kelo_no_network_no_bg.json" size={80} onDark />
    <Text aria-live="polite" style={[xlargeText, boldText, textStyleColor(KEY, 'color5'), styles.message]}>
      {getString().noConnection}
    </Text>
    <WhiteOutlineButton label={label} onPress={onPress} />
    {onCancel && <WhiteOutlineButton label={getString().cancel} onPress={onCancel} />}
  </ScrollView>
);

const styles = StyleSheet.create({
  view: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 10 },
  message: { textAlign: 'center' },
});
