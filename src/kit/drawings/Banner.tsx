import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { FlowerPattern } from './FlowerPattern';
import { pictureIcon } from './pictureIcons';
import { Rosette } from './Rosette';

/** The wide picture at the top of a page. `asset` is the name of a picture, which is drawn as an icon. */
export function Banner({ asset }: { asset: string }) {
  const Icon = pictureIcon(asset);
  return (
    <View aria-hidden style={[styles.banner, { backgroundColor: colour('main') }]}>
      <FlowerPattern />
      <View style={styles.flower}>
        <Rosette size={320} color={colour('pattern')} petalColor={colour('highlight')} />
      </View>
      <View style={[styles.disc, { backgroundColor: colour('page') }]}>
        <Icon color={colour('main')} size={40} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { height: 160, justifyContent: 'center', borderRadius: 20, overflow: 'hidden' },
  // Turned so that the coloured petal points to the icon.
  flower: { position: 'absolute', right: -90, transform: [{ rotate: '180deg' }] },
  disc: { width: 78, height: 78, marginLeft: 25, alignItems: 'center', justifyContent: 'center', borderRadius: 39 },
});
