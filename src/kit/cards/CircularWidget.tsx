import { StyleSheet, View } from 'react-native';
import type { ItemModel } from '../../core/models/ItemModel';
import { getColor } from '../../core/style';
import { toInitials } from '../../core/utils';
import { Picture } from '../drawings/Picture';
import { KeloIcon } from '../icons/KeloIcon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { roundWidth } from '../theme/layout';
import { usePicture } from '../usePicture';

interface Props {
  item: ItemModel;
  onPress?: () => void;
}

/** The first and the last initial: "JM" for "Johan van der Merwe". */
const initialsOf = (title: string): string => toInitials(title).replace(/^(.).*(.)$/u, '$1$2');

/** A round picture of an item. If no picture loads, it shows the icon, else the initials. */
export function CircularWidget({ item, onPress }: Props) {
  const width = roundWidth(0.24);
  const { title, icon, imageUrl } = item;
  // Voice control needs the visible text as a part of the label.
  const initials = icon || imageUrl ? '' : initialsOf(title);
  return (
    <Touchable
      label={initials.length > 1 ? `${title}, ${initials}` : title}
      onPress={onPress}
      style={[styles.circle, disc(width), { backgroundColor: getColor('CircularWidget', 'color5') }]}
    >
      <Content item={item} width={width - 6} />
    </Touchable>
  );
}

const disc = (width: number) => ({ width, height: width, borderRadius: width / 2 });

function Content({ item, width }: { item: ItemModel; width: number }) {
  const { imageUrl, icon, title } = item;
  const [picture, onError] = usePicture(imageUrl);
  if (picture) return <Picture name={picture} size={width} style={disc(width)} onError={onError} />;
  return (
    <View style={[styles.circle, disc(width), { backgroundColor: getColor('CircularWidget', 'color4') }]}>
      {icon ? (
        <KeloIcon code={icon} size={45} color={getColor('CircularWidget', 'color5')} />
      ) : (
        <Text maxFontSizeMultiplier={1.3} style={[styles.initials, { color: getColor('CircularWidget', 'color1') }]}>
          {initialsOf(title)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  initials: { fontSize: 30, fontWeight: 700 },
});
