import { StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { DottedRing } from '../drawings/DottedRing';
import { centred } from '../theme/layout';

interface Props {
  /** What is being waited for; a screen reader says it. */
  text?: string;
  /** Whoever can give up waiting gets a button for it. */
  onCancel?: () => void;
  /** A dark colour, on which the ring can be seen. */
  background?: string;
}

/** Fills its place while the app waits for an answer. */
export function LoadingWidget({
  text = getString().loading,
  onCancel,
  background = getColor('LoadingWidget', 'accent2'),
}: Props) {
  return (
    <View style={[centred, styles.view, { backgroundColor: background }]}>
      <View role="progressbar" aria-label={text} aria-live="polite">
        <DottedRing />
      </View>
      {onCancel && <WhiteOutlineButton label={getString().cancel} onPress={onCancel} />}
    </View>
  );
}

const styles = StyleSheet.create({ view: { gap: 40 } });
