import { Modal, StyleSheet, View } from 'react-native';
import { useObserver } from '../../core/Observer';
import { boldText, getColor, textStyleColor } from '../../core/style';
import { Text } from '../Text';
import { faded } from '../theme/colour';
import { useReducedMotion } from '../useReducedMotion';
import { infoPopup } from './showInfoPopup';

const close = () => infoPopup.setValue(null);

/** Draws the pop-up of `showInfoPopup`; stands once, above all pages. */
export function InfoPopups() {
  const popup = useObserver(infoPopup);
  const animationType = useReducedMotion() ? 'none' : 'fade';
  if (!popup) return null;
  const { title, message, secondRowText, actions } = popup;
  const ink = getColor('showInfoPopup', 'color7');
  return (
    <Modal transparent animationType={animationType} onRequestClose={close} aria-label={title}>
      <View style={[styles.shade, { backgroundColor: faded(ink, 0.5) }]}>
        <Outside />
        <View style={[styles.box, { backgroundColor: getColor('showInfoPopup', 'color5') }]}>
          <Text heading={2} style={[styles.title, boldText, textStyleColor('showInfoPopup', 'color7')]}>
            {title}
          </Text>
          <Text style={styles.message}>{message}</Text>
          {secondRowText && <Text style={styles.secondRow}>{secondRowText}</Text>}
          <View style={styles.actions}>{actions(close)}</View>
        </View>
      </View>
    </Modal>
  );
}

/** A tap beside the box closes it. No control, else the dialog would open with the focus there. */
const Outside = () => (
  <View aria-hidden style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} onResponderRelease={close} />
);

const styles = StyleSheet.create({
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  box: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '90%',
    padding: 20,
    borderRadius: 20,
    boxShadow: '0 8px 30px #0C1E4A33',
  },
  title: { fontSize: 20, textAlign: 'center' },
  message: { marginVertical: 20, fontSize: 16, textAlign: 'center' },
  secondRow: { margin: 20, marginTop: 0, fontSize: 12, textAlign: 'center' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
});
