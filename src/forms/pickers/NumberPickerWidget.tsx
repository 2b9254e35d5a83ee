import type { LucideIcon } from 'lucide-react-native';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState } from 'react';
import { Animated, type KeyDownEvent, Platform, StyleSheet, TextInput, View } from 'react-native';
import { boldText, getColor, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { IconButton } from '../../kit/IconButton';
import { TapBlocker } from '../../kit/TapGuard';
import { Text } from '../../kit/Text';
import { fontOf } from '../../kit/theme/fonts';
import { noteTyping } from '../../kit/untilUserIdle';
import { announce } from '../../kit/useAnnouncement';
import { withoutRing } from '../FieldFrame';
import { stepNumber } from './stepNumber';
import { useSwipe } from './useSwipe';

const KEY = 'NumberPickerWidget';

/** More digits would not fit beside the arrows. */
const LONGEST = 4;

interface Props {
  /** What is counted, for screen readers. */
  label: string;
  initialValue?: number;
  min?: number;
  max?: number;
  /** The text below the number. */
  labelBuilder?: (value: number) => string;
  /** A fixed text below the number, in place of `labelBuilder`. */
  unit?: string;
  formatter?: (value: number) => string;
  /** False puts the arrows above and below the number. They then wrap around from the last number to the first. */
  horizontal?: boolean;
  /** Receives each new number. */
  callback?: (value: number) => void;
  /** Adds an OK button. */
  onDone?: (value: number) => void;
}

/** A number between two arrows, which can also be swiped or typed. It needs a dark background. */
export function NumberPickerWidget({
  label,
  initialValue = 0,
  min = 0,
  max = Number.POSITIVE_INFINITY,
  labelBuilder,
  unit,
  formatter = String,
  horizontal = true,
  callback,
  onDone,
}: Props) {
  const [value, setValue] = useState(initialValue);
  const [inUse, setInUse] = useState(false);
  const lineFor = labelBuilder ?? ((number) => [formatter(number), unit].filter(Boolean).join(' '));
  const ink = getColor(KEY, 'color5');

  const change = (next: number) => {
    if (next === value || next > max) return;
    setValue(next);
    callback?.(next);
    if (Platform.OS !== 'web') announce(lineFor(next));
  };
  const type = (text: string) => {
    noteTyping();
    if (/^\d*$/.test(text)) change(Number(text));
  };
  const turn = (step: number) => change(stepNumber(value, step, { min, max, wraps: !horizontal }));
  const turnByKey = (event: KeyDownEvent) => {
    const step = { ArrowUp: 1, ArrowDown: -1 }[event.nativeEvent.key];
    if (!step) return;
    event.preventDefault();
    turn(step);
  };
  const swipe = useSwipe(turn);

  const arrow = (icon: LucideIcon, direction: string, step: number) => (
    <IconButton icon={icon} label={`${label}, ${direction}`} color={ink} size={32} onPress={() => turn(step)} />
  );
  const less = arrow(horizontal ? ChevronLeft : ChevronDown, 'less', -1);
  const more = arrow(horizontal ? ChevronRight : ChevronUp, 'more', 1);
  return (
    <View onKeyDownCapture={turnByKey} style={styles.picker}>
      <View style={horizontal ? styles.row : styles.column}>
        {horizontal ? less : more}
        <Animated.View style={[styles.strip, horizontal && swipe.style]} {...(horizontal && swipe.drag)}>
          <TextInput
            role="spinbutton"
            aria-label={label}
            aria-valuemin={min}
            aria-valuemax={Number.isFinite(max) ? max : undefined}
            aria-valuenow={value}
            aria-valuetext={lineFor(value)}
            inputMode="numeric"
            selectTextOnFocus
            // Otherwise the text field of an iPhone would keep the touch, and a swipe would not work.
            rejectResponderTermination={false}
            maxLength={LONGEST}
            value={formatter(value)}
            onChangeText={type}
            onFocus={() => setInUse(true)}
            onBlur={() => setInUse(false)}
            maxFontSizeMultiplier={1.3}
            style={[styles.number, { color: ink, outlineColor: ink }, inUse && styles.inUse]}
          />
          <TapBlocker />
        </Animated.View>
        {horizontal ? more : less}
      </View>
      <Text
        aria-live={Platform.OS === 'web' ? 'polite' : undefined}
        style={[boldText, styles.line, textStyleColor(KEY, 'color5'), !labelBuilder && !unit && styles.unseen]}
      >
        {unit ?? lineFor(value)}
      </Text>
      {onDone && <WhiteOutlineButton label={getString().ok} onPress={() => onDone(value)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { alignItems: 'center', gap: 10, overflow: 'hidden' },
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  column: { alignItems: 'center' },
  strip: { flexShrink: 1 },
  number: {
    ...withoutRing,
    width: 180,
    maxWidth: '100%',
    paddingVertical: 5,
    borderRadius: 10,
    textAlign: 'center',
    fontFamily: fontOf(700),
    fontSize: 60,
  },
  inUse: { outlineWidth: 2, outlineOffset: -2 },
  line: { textAlign: 'center' },
  // For screen readers only, because the number itself shows the same.
  unseen: { position: 'absolute', color: 'transparent' },
});
