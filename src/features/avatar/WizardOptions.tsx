import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { type ReactNode, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { boldText, colour, mediumText } from '../../core/style';
import { IconButton } from '../../kit/IconButton';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { AvatarTile } from './figure/AvatarTile';
import type { AvatarPage, AvatarSetting } from './options';

/** The height of a picture, and of one with its name below. */
const PICTURE = 80;
const NAMED = 50;
const BORDER = 3;
const TILE = { width: 150, height: PICTURE + 2 * BORDER, gap: 10 };
const STEP = TILE.width + TILE.gap;
/** The height of the options. It is the same on each page, so that the bar below doesn't move. */
export const CHOICES = TILE.height + 2 * TILE.gap;

interface Props extends AvatarPage {
  look: AvatarConfig;
  selectedColor: string;
  onSelect: (look: AvatarConfig) => void;
}

/** The options for one part of the look, in a horizontal list. */
export function WizardOptions({ configKey, title, options, look, selectedColor, onSelect }: Props) {
  const chosen = options.findIndex(({ value }) => value === look[configKey]);
  // The pictures of the two genders look alike, so they have names.
  const isNamed = configKey === 'gender';
  const tile = ({ name, value, color }: AvatarSetting) => {
    const isChosen = look[configKey] === value;
    const changed = AvatarConfig.fromMap({ ...look.toMap(), [configKey]: value });
    return (
      <Touchable
        role="radio"
        label={name}
        aria-checked={isChosen}
        onPress={() => onSelect(changed)}
        style={[styles.tile, { backgroundColor: color, borderColor: isChosen ? selectedColor : 'transparent' }]}
      >
        {!color && <AvatarTile look={changed} part={configKey} height={isNamed ? NAMED : PICTURE} />}
        {isNamed && <Text style={boldText}>{name}</Text>}
      </Touchable>
    );
  };
  const list = useRef<FlatList>(null);
  const wasShown = useRef(false);
  // `initialScrollIndex` would leave out the options before it until the member scrolls, and a short list can't scroll.
  const showChosen = () => {
    // The size also changes while she scrolls, since the list draws only what is near.
    if (!wasShown.current) list.current?.scrollToOffset({ offset: STEP * Math.max(chosen, 0), animated: false });
    wasShown.current = true;
  };
  return (
    <FlatList
      horizontal
      ref={list}
      onContentSizeChange={showChosen}
      role="radiogroup"
      aria-label={title}
      data={options}
      extraData={look}
      keyExtractor={({ value }) => value}
      renderItem={({ item }) => tile(item)}
      getItemLayout={(_, index) => ({ index, length: STEP, offset: index * STEP })}
      initialNumToRender={5}
      windowSize={3}
      style={styles.list}
      contentContainerStyle={styles.options}
    />
  );
}

interface BarProps {
  color: string;
  title: string;
  onBack?: () => void;
  onNext?: () => void;
}

export function WizardBar({ color, title, onBack, onNext }: BarProps) {
  const white = colour('onDark');
  const end = (button: ReactNode) => <View style={styles.end}>{button}</View>;
  return (
    <View style={[styles.bar, { backgroundColor: color }]}>
      {end(onBack && <IconButton icon={ArrowLeft} label="Previous" color={white} onPress={onBack} />)}
      <Text heading={2} aria-live="polite" style={[mediumText, boldText, styles.title, { color: white }]}>
        {title}
      </Text>
      {end(onNext && <IconButton icon={ArrowRight} label="Next" color={white} onPress={onNext} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves the remaining height to the figure.
  list: { flexGrow: 0 },
  options: { gap: TILE.gap, padding: TILE.gap, paddingHorizontal: 2 * TILE.gap },
  tile: {
    width: TILE.width,
    minHeight: TILE.height,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: BORDER,
    borderRadius: 14,
    backgroundColor: '#E8EDF6',
  },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingHorizontal: 6, borderRadius: 14 },
  end: { width: 48, minHeight: 48 },
  title: { flex: 1, textAlign: 'center' },
});
