import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NudgeAction } from '../../clients/avatar/AvatarConfig';
import type { KeyMap } from '../../core/records';
import { colour, mediumText } from '../../core/style';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { IconButton } from '../../kit/IconButton';
import { returnFocus } from '../../kit/returnFocus';
import { Text } from '../../kit/Text';
import { useIsLarge } from '../../kit/useIsLarge';

interface Props {
  /** What there is to say; one that stands in for nothing is reported by nobody. */
  nudges: readonly NudgeAction[];
  /** Which of them is on show. */
  index: number;
  onIndex: (index: number) => void;
  cardColor: string;
  callback: (nudgeData: KeyMap) => void;
  report: (nudge: NudgeAction, userAction: 'nudge-viewed' | 'nudge-tapped') => void;
}

/** What the figure has to say, one card at a time. */
export function NudgeCarousel({ nudges, index, onIndex, cardColor, callback, report }: Props) {
  const nudge = nudges[index];
  // Then the arrows go under the card.
  const isLarge = useIsLarge();
  const tellSeen = useEffectEvent(() => nudge && report(nudge, 'nudge-viewed'));
  // Each time a card comes in sight, and not when the home is drawn anew.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the message says which card it is
  useEffect(() => void tellSeen(), [index, nudge?.message]);
  // On the last card the arrow that led here has gone.
  // biome-ignore lint/correctness/useExhaustiveDependencies: of another card
  useEffect(() => returnFocus(null), [index]);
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
