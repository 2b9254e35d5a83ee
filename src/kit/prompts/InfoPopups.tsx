import { ScrollView, StyleSheet, View } from 'react-native';
import { useObserver } from '../../core/Observer';
import { boldText, getColor, textStyleColor } from '../../core/style';
import { Overlay } from '../Overlay';
import { Text } from '../Text';
import { type InfoPopup, infoPopup } from './showInfoPopup';

/** Draws the pop-up of `showInfoPopup`; stands once, above all pages. */
export function InfoPopups() {
  const popup = useObserver(infoPopup);
  return popup && <Popup key={infoPopup.version} popup={popup} />;
}

function Popup({ popup }: { popup: InfoPopup }) {
  const { title, message, secondRowText, actions } = popup;
  // An answer may have opened the next one: that stays.
  const close = () => {
    if (infoPopup.latest === popup) infoPopup.setValue(null);
  };
  return (
    <Overlay label={title} onDismiss={close} style={styles.middle}>
      <View style={[styles.box, { backgroundColor: getColor('showInfoPopup', 'color5') }]}>
        <ScrollView>
          <Text heading={2} style={[styles.title, boldText, textStyleColor('showInfoPopup', 'color7')]}>
            {title}
          </Text>
          <Text style={styles.message}>{message}</Text>
          {secondRowText && <Text style={styles.secondRow}>{secondRowText}</Text>}
        </ScrollView>
        <View style={styles.actions}>{actions(close)}</View>
      </View>
    </Overlay>
  );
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
  secondRow: { margin: 20, marginTop: 0, fontSize: 12, textAlign: 'center' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
});
