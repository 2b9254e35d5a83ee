import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KeyMap } from '../../core/records';
import { colour, mediumText } from '../../core/style';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { IconButton } from '../../kit/IconButton';
import { restoreFocus } from '../../kit/restoreFocus';
import { Text } from '../../kit/Text';
import { useIsLargeText } from '../../kit/useIsLargeText';
import type { MemberAvatar } from './useAvatar';

interface Props extends Pick<MemberAvatar, 'nudges' | 'report'> {
  index: number;
  onIndex: (index: number) => void;
  cardColor: string;
  callback: (nudgeData: KeyMap) => void;
}

export function NudgeCarousel({ nudges, index, onIndex, cardColor, callback, report }: Props) {
  const nudge = nudges[index];
  // With large text the arrows go below the card.
  const isLarge = useIsLargeText();
  const tellSeen = useEffectEvent(() => nudge && report(nudge, 'nudge-viewed'));
  // Reports once each time a card is shown, not on every render.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the message identifies the card
  useEffect(() => void tellSeen(), [index, nudge?.message]);
  // On the last card the pressed arrow is gone, and the focus with it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each card
  useEffect(() => restoreFocus(null), [index]);
  if (!nudge) return null;
  const { message, tapHereText, nudgeData } = nudge;
  const follow = () => {
    callback(nudgeData ?? {});
    report(nudge, 'nudge-tapped');
  };
  const way = (Icon: typeof ChevronLeft, label: string, to: number) => (
    <View style={[styles.arrow, nudges[to] && { backgroundColor: cardColor }]}>
      {nudges[to] && <IconButton icon={Icon} label={label} color={colour('onDark')} onPress={() => onIndex(to)} />}
    </View>
  );
  const previous = way(ChevronLeft, 'Previous', index - 1);
  const next = way(ChevronRight, 'Next', index + 1);
  return (
    <View style={styles.carousel}>
      {!isLarge && previous}
      <View style={[styles.card, isLarge && styles.wide, { backgroundColor: cardColor }]}>
        <Text aria-live="polite" style={[mediumText, styles.message, { color: colour('onDark') }]}>
          {message}
        </Text>
        {tapHereText !== '' && <WhiteOutlineButton label={tapHereText} onPress={follow} />}
      </View>
      {isLarge && previous}
      {next}
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 10,
  },
  arrow: { width: 48, height: 48, borderRadius: 24 },
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 15,
    minHeight: 130,
    padding: 15,
    borderRadius: 14,
  },
  wide: { flexBasis: '100%' },
  message: { textAlign: 'center' },
});
