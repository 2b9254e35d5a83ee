import { ScrollView, StyleSheet, View } from 'react-native';
import { boldText, getColor, largeText, textStyleColor, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { Emblem } from '../drawings/Emblem';
import { Text } from '../Text';
import { useHasPageBeneath } from '../useHasPageBeneath';
import { useSize } from '../useSize';
import { useOwnOfflineMessage } from './StaleContent';

const KEY = 'ConnectivityWidget';

interface Props {
  label: string;
  onPress: () => void;
  /** Adds a cancel button, where there is a page to go back to. */
  onCancel?: () => void;
  /** For a dark background, such as the band of the home page. */
  onDark?: boolean;
}

/** Replaces a page, or a band of it, that can't be shown without a connection. */
export function OfflineView({ label, onPress, onCancel, onDark }: Props) {
  const [{ height }, sized] = useSize();
  const isPage = height > 400;
  useOwnOfflineMessage(isPage);
  const hasPageBeneath = useHasPageBeneath();
  const Button = onDark ? WhiteOutlineButton : PrimaryOutlineButton;
  return (
    <View {...sized} style={[styles.place, onDark && { backgroundColor: getColor(KEY, 'color1') }]}>
      <ScrollView contentContainerStyle={[styles.view, isPage && styles.roomy]}>
        <Emblem asset="assets/animations/kelo_no_network_no_bg.json" size={isPage ? 150 : 80} onDark={onDark} />
        <Text
          aria-live="polite"
          style={[
            isPage ? largeText : xlargeText,
            boldText,
            textStyleColor(KEY, onDark ? 'color5' : 'color7'),
            styles.message,
          ]}
        >
          {getString().noConnection}
        </Text>
        <Button label={label} onPress={onPress} />
        {onCancel && hasPageBeneath && <Button label={getString().cancel} onPress={onCancel} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, flexShrink: 1 },
  view: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 10 },
  roomy: { gap: 20 },
  message: { textAlign: 'center' },
});
