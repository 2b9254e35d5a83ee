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
  print: { width: '100%', height: '100%', opacity: 0.12 },
});
