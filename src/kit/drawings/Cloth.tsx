import { Image, StyleSheet, View } from 'react-native';

const tile = require('../../../assets/images/pattern_tile.png');

/** The flower print, over the whole of its parent. Never behind long text. */
export function Cloth() {
  return (
    <View aria-hidden style={styles.cloth}>
      <Image source={tile} resizeMode="repeat" style={styles.print} />
    </View>
  );
}

const styles = StyleSheet.create({
  cloth: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  // The tile is drawn four times as fine as it is shown: 60 points wide.
  print: { width: '400%', height: '400%', opacity: 0.12, transformOrigin: 'top left', transform: [{ scale: 0.25 }] },
});
