import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { boldText, getColor, textStyleColor } from '../../core/style';
import { Overlay } from '../Overlay';
import { Text } from '../Text';
import { useIsLargeText } from '../useIsLargeText';
import { openOverlay } from './overlays';

/**
 * Asks something in a small pop-up over the page. Returns at once: the buttons in `actions` handle the answer, and close
 * the pop-up.
 */
export const showInfoPopup = (
  title: string,
  message: string,
  actions: (close: () => void) => ReactNode,
  { secondRowText }: { secondRowText?: string } = {},
): void =>
  openOverlay('popup', (close) => (
    <Overlay label={title} onDismiss={close} style={styles.middle}>
      <View style={[styles.box, { backgroundColor: getColor('showInfoPopup', 'color5') }]}>
        <ScrollView>
          <Text heading={2} style={[styles.title, boldText, textStyleColor('showInfoPopup', 'color7')]}>
            {title}
          </Text>
          <Text style={styles.message}>{message}</Text>
          {secondRowText && <Text style={styles.secondRow}>{secondRowText}</Text>}
        </ScrollView>
        <Actions>{actions(close)}</Actions>
      </View>
    </Overlay>
  ));

function Actions({ children }: { children: ReactNode }) {
  return <View style={[styles.actions, useIsLargeText() && styles.stack]}>{children}</View>;
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center', padding: 20 },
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
  secondRow: { margin: 20, marginTop: 0, fontSize: 13, textAlign: 'center' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
  stack: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'center' },
});
