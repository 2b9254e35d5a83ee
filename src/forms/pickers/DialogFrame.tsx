import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Overlay } from '../../kit/Overlay';

interface Props {
  /** For screen readers. */
  label: string;
  background: string;
  /** Called for Escape, "back" and a tap beside the dialog. */
  onDismiss: () => void;
  children: ReactNode;
}

/** A dialog in the middle of the screen. */
export const DialogFrame = ({ label, background, onDismiss, children }: Props) => (
  <Overlay label={label} onDismiss={onDismiss} style={styles.centred}>
    <View style={[styles.box, { backgroundColor: background }]}>
      <ScrollView keyboardShouldPersistTaps="handled">{children}</ScrollView>
    </View>
  </Overlay>
);

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', padding: 10 },
  box: { width: '100%', maxWidth: 400, maxHeight: '100%', borderRadius: 20, boxShadow: '0 8px 30px #0C1E4A33' },
});
