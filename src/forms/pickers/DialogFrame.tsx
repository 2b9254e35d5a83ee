import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type KeyDownEvent, Modal, ScrollView, StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { faded } from '../../kit/theme/colour';
import { useReducedMotion } from '../../kit/useReducedMotion';
import { useFocusReturn } from './useFocusReturn';

interface Props {
  /** What a screen reader calls the dialog. */
  label: string;
  background: string;
  /** Escape, the way back and a tap beside the dialog call it. */
  onDismiss: () => void;
  children: ReactNode;
}

/** A box over the page. */
export function DialogFrame({ label, background, onDismiss, children }: Props) {
  useFocusReturn();
  // A browser's own answer to Escape comes only after the dialog has faded in.
  const dismissByKey = ({ nativeEvent: { key } }: KeyDownEvent) => {
    if (key === 'Escape') onDismiss();
  };
  const animationType = useReducedMotion() ? 'none' : 'fade';
  return (
    <Modal transparent animationType={animationType} onRequestClose={onDismiss} statusBarTranslucent aria-label={label}>
      <KeyboardAvoidingView
        behavior="padding"
        onKeyDownCapture={dismissByKey}
        style={[styles.shade, { backgroundColor: faded(getColor('App', 'color7'), 0.5) }]}
      >
        {/* No control, else the dialog would open with the focus there. */}
        <View
          aria-hidden
          style={StyleSheet.absoluteFill}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onDismiss}
        />
        <View style={[styles.box, { backgroundColor: background }]}>
          <ScrollView keyboardShouldPersistTaps="handled">{children}</ScrollView>
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 10 },
  box: { width: '100%', maxWidth: 400, maxHeight: '100%', borderRadius: 20, boxShadow: '0 8px 30px #0C1E4A33' },
});
