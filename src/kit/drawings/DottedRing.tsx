import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { useReducedMotion } from '../useReducedMotion';

const DOTS = Array.from({ length: 16 }, (_, index) => index);
const ROUND = 1600;

/** The ring that runs while the app waits for an answer. */
export function DottedRing() {
  const [turn] = useState(() => new Animated.Value(0));
  const reduced = useReducedMotion();
  useEffect(() => {
    if (reduced) return;
    const round = Animated.timing(turn, {
      toValue: 1,
      duration: ROUND,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    const running = Animated.loop(round);
    running.start();
    return () => running.stop();
  }, [turn, reduced]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View aria-hidden style={[styles.ring, { transform: [{ rotate }] }]}>
      {DOTS.map((index) => (
        <View key={index} style={[styles.arm, { transform: [{ rotate: `${index * 22.5}deg` }] }]}>
          <View style={[styles.dot, look(index)]} />
        </View>
      ))}
    </Animated.View>
  );
}

/** The head of the run is marigold; the rest fades towards its tail. */
const look = (index: number) => ({
  backgroundColor: getColor('LoadingWidget', index >= 12 ? 'color3' : 'color5'),
  opacity: 0.2 + (0.8 * index) / (DOTS.length - 1),
});

const styles = StyleSheet.create({
  ring: { width: 86, height: 86 },
  arm: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  dot: { width: 11, height: 11, borderRadius: 6 },
});
