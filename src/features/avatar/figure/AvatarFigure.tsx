import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { G } from 'react-native-svg';
import type { AvatarConfig } from '../../../clients/avatar/AvatarConfig';
import { animate } from '../../../kit/animate';
import { useReducedMotion } from '../../../kit/useReducedMotion';
import { joints } from './limbs';
import { entryFor, genderOf } from './look';
import { gestures } from './moods';
import { BackHair, Drawing, Forearm, Head, Trunk, UpperArm, useTones } from './parts';

const WHOLE = [-135, -88, 270, 352] as const;
const NECK = [0, 56] as const;

/** The figure's height on cards, where only head and chest are visible. */
export const NEAR = 205;

/** Durations in milliseconds. */
const BLINK = 130;
const BETWEEN_BLINKS = 3800;
const BREATH = 2200;
/** How often each animation repeats when a mood starts. Then the figure stands still. */
const TIMES = 3;
const BREATHS = 2;
const BLINKS = 2;

interface Props {
  look: AvatarConfig;
  /** "happy", "waving", "sad", "impatient" or "fit"; any other is "base". */
  mood?: string;
  height: number;
}

/** The avatar from head to knee. Hidden from screen readers: the nudge's text says the same. */
export function AvatarFigure({ look, mood = 'base', height }: Props) {
  const { arms, lean, swing = [0, 0], pace } = entryFor(gestures, mood);
  const [left, right] = arms;
  const [, elbow] = joints(right, genderOf(look));
  const tones = useTones(look);
  const isStill = useReducedMotion();
  const gesture = useSwing(isStill, pace, TIMES, mood);
  const scaleY = useSwing(isStill, BREATH, BREATHS, mood).interpolate({ inputRange: [0, 1], outputRange: [1, 1.008] });

  const drawing = (parts: ReactNode) => (
    <Drawing tones={tones} cut={WHOLE} height={height}>
      {parts}
    </Drawing>
  );
  const turning = (about: readonly [number, number], [from, to]: readonly [number, number], parts: ReactNode) => {
    const rotate = gesture.interpolate({ inputRange: [0, 1], outputRange: [`${from}deg`, `${to}deg`] });
    return (
      <Animated.View style={[StyleSheet.absoluteFill, { transformOrigin: origin(about), transform: [{ rotate }] }]}>
        {drawing(parts)}
      </Animated.View>
    );
  };
  return (
    <Animated.View
      aria-hidden
      style={{ width: (height * WHOLE[2]) / WHOLE[3], height, transformOrigin: 'bottom', transform: [{ scaleY }] }}
    >
      {turning(NECK, lean, <BackHair look={look} tones={tones} />)}
      <View style={StyleSheet.absoluteFill}>
        {drawing(
          <>
            <Trunk look={look} tones={tones} />
            <G transform="scale(-1 1)">
              <UpperArm look={look} tones={tones} name={left} />
              <Forearm look={look} tones={tones} name={left} />
            </G>
            <UpperArm look={look} tones={tones} name={right} />
          </>,
        )}
      </View>
      {turning(NECK, lean, <BlinkingHead key={mood} isStill={isStill} look={look} tones={tones} mood={mood} />)}
      {turning(elbow, swing, <Forearm look={look} tones={tones} name={right} />)}
    </Animated.View>
  );
}

const origin = ([x, y]: readonly [number, number]): string =>
  `${((x - WHOLE[0]) / WHOLE[2]) * 100}% ${((y - WHOLE[1]) / WHOLE[3]) * 100}%`;

/** Animates from 0 to 1 and back, `iterations` times. Restarts when `cause` changes. */
function useSwing(isStill: boolean, pace: number, iterations: number, cause: string): Animated.Value {
  const [value] = useState(() => new Animated.Value(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new cause restarts it
  useEffect(() => {
    if (isStill) return;
    const to = (toValue: number) =>
      animate(value, {
        toValue,
        duration: pace,
        easing: Easing.inOut(Easing.sin),
      });
    const swinging = Animated.loop(Animated.sequence([to(1), to(0)]), { iterations });
    swinging.start();
    return () => {
      swinging.stop();
      value.setValue(0);
    };
  }, [value, isStill, pace, iterations, cause]);
  return value;
}

function BlinkingHead({ isStill, ...head }: { isStill: boolean } & ComponentProps<typeof Head>) {
  // A blink is two changes: closing the eyes and opening them.
  const [changes, setChanges] = useState(0);
  const isBlinking = !isStill && changes % 2 === 1;
  useEffect(() => {
    if (isStill || changes === 2 * BLINKS) return;
    const next = setTimeout(() => setChanges(changes + 1), isBlinking ? BLINK : BETWEEN_BLINKS);
    return () => clearTimeout(next);
  }, [changes, isBlinking, isStill]);
  return <Head {...head} isBlinking={isBlinking} />;
}
