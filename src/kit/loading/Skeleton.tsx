import { type ReactNode, useEffect, useId, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { getString } from '../../core/Variables';
import { animate } from '../animate';
import { useReducedMotion } from '../useReducedMotion';

const SWEEP = 1400;
const GLEAM = 160;

interface Props {
  /** `SkeletonBlock`s, and the views that lay them out. */
  children: ReactNode;
  /** What is loading, for screen readers. */
  text?: string;
  /** No shimmer, as the member is already reading the rest of the page. */
  isStill?: boolean;
}

/** A placeholder in the shape of the content that is loading. */
export function Skeleton({ children, text = getString().loading, isStill = false }: Props) {
  const isCalm = useReducedMotion() || isStill;
  return (
    <View accessible role="progressbar" aria-label={text} style={styles.skeleton}>
      {children}
      {!isCalm && <Gleam />}
    </View>
  );
}

function Gleam() {
  const id = useId();
  const { width } = useWindowDimensions();
  const [sweep] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const running = Animated.loop(
      animate(sweep, {
        toValue: 1,
        duration: SWEEP,
        easing: Easing.inOut(Easing.quad),
      }),
    );
    running.start();
    return () => running.stop();
  }, [sweep]);
  const translateX = sweep.interpolate({ inputRange: [0, 1], outputRange: [-GLEAM, width] });
  return (
    <Animated.View aria-hidden style={[styles.gleam, { transform: [{ translateX }] }]}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id}>
            <Stop offset="0" stopColor="#FFFFFF" stopOpacity={0} />
            <Stop offset="0.5" stopColor="#FFFFFF" stopOpacity={0.55} />
            <Stop offset="1" stopColor="#FFFFFF" stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Blocks that don't fit wrap into a second column out of sight, so that none is cut in half.
  skeleton: { flexShrink: 1, flexWrap: 'wrap', gap: 10, overflow: 'hidden' },
  gleam: { position: 'absolute', top: 0, bottom: 0, left: 0, width: GLEAM, pointerEvents: 'none' },
});
