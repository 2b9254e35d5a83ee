import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { faded } from '../theme/colour';
import { status } from '../theme/status';
import { pictureIcon, pictureName } from './pictureIcons';
import { Rosette } from './Rosette';

/** The pictures of an outcome have its colour. All others have the edition's. */
const outcomes: Readonly<Record<string, 'success' | 'error'>> = {
  success: 'success',
  icon_approved_bg: 'success',
  error: 'error',
  icon_error_bg: 'error',
};

interface Props {
  /** Name of a picture, such as "assets/images/success.png". */
  asset: string;
  size?: number;
  /** For a dark background. */
  onDark?: boolean;
}

/** A small picture: an icon on a disc, with a flower behind it. */
export function Emblem({ asset, size = 150, onDark }: Props) {
  const Icon = pictureIcon(asset);
  const outcome = outcomes[pictureName(asset)];
  const color = outcome ? status[outcome].text : colour('main');
  const white = colour('onDark');
  const disc = size * 0.4;
  return (
    <View aria-hidden style={[styles.emblem, { width: size, height: size }]}>
      <Rosette size={size} color={onDark ? faded(white, 0.2) : faded(color, 0.12)} />
      <View style={[styles.disc, { width: disc, height: disc, backgroundColor: onDark ? white : color }]}>
        <Icon color={onDark ? color : white} size={disc * 0.55} strokeWidth={2.4} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  emblem: { alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderRadius: 100 },
});
