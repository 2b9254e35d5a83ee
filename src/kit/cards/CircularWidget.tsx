import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import type { ItemModel } from '../../core/models/ItemModel';
import { getColor } from '../../core/style';
import { toInitials } from '../../core/utils';
import { Emblem } from '../drawings/Emblem';
import { KeloIcon } from '../icons/KeloIcon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { usePicture } from '../usePicture';

/** Photographs that come with the app; every other picture of its own is an emblem. */
const photographs: Readonly<Record<string, ImageSourcePropType>> = {
  'assets/images/avatar.png': require('../../../assets/images/avatar.png'),
};

interface Props {
  item: ItemModel;
  onPress?: () => void;
}

/** A round picture of an item; if it has none that loads, its icon, else its initials. */
export function CircularWidget({ item, onPress }: Props) {
  const radius = Constants.maxWidth * 0.12;
  return (
    <Touchable
      label={item.title}
      onPress={onPress}
      style={[styles.circle, disc(radius), { backgroundColor: getColor('CircularWidget', 'color5') }]}
    >
      <Content item={item} radius={radius - 3} />
    </Touchable>
  );
}

const disc = (radius: number) => ({ width: radius * 2, height: radius * 2, borderRadius: radius });

function Content({ item, radius }: { item: ItemModel; radius: number }) {
  const { imageUrl, icon, title } = item;
  const [picture, onError] = usePicture(imageUrl);
  if (picture) return <Picture name={picture} radius={radius} onError={onError} />;
  return (
    <View style={[styles.circle, disc(radius), { backgroundColor: getColor('CircularWidget', 'color4') }]}>
      {icon ? (
        <KeloIcon code={icon} size={45} color={getColor('CircularWidget', 'color5')} />
      ) : (
        <Text maxFontSizeMultiplier={1.3} style={[styles.initials, { color: getColor('CircularWidget', 'color1') }]}>
          {toInitials(title)}
        </Text>
      )}
    </View>
  );
}

function Picture({ name, radius, onError }: { name: string; radius: number; onError: () => void }) {
  const source = name.includes('http') ? { uri: name } : photographs[name];
  if (!source) return <Emblem asset={name} size={radius * 2} />;
  return <Image source={source} onError={onError} style={disc(radius)} />;
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  initials: { fontSize: 30, fontWeight: 700 },
});
