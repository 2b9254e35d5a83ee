import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Overlay } from '../../kit/Overlay';

interface Props extends Omit<ComponentProps<typeof Overlay>, 'style' | 'shade'> {
  background: string;
}

/** A dialog in the middle of the screen. */
export const DialogFrame = ({ background, children, ...overlay }: Props) => (
  <Overlay {...overlay} style={styles.centred}>
    <View style={[styles.box, { backgroundColor: background }]}>
      <ScrollView keyboardShouldPersistTaps="handled">{children}</ScrollView>
    </View>
  </Overlay>
);

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', padding: 10 },
  box: { width: '100%', maxWidth: 400, maxHeight: '100%', borderRadius: 20, boxShadow: '0 8px 30px #0C1E4A33' },
});
