import { Animated, Platform } from 'react-native';

type Settings = Omit<Animated.TimingAnimationConfig, 'useNativeDriver' | 'isInteraction'>;

/**
 * An animation that the phone runs by itself; a browser can't. It is no "interaction": a list would build the rows
 * further down only after it has ended.
 */
export const animate = (value: Animated.Value, settings: Settings): Animated.CompositeAnimation =>
  Animated.timing(value, { ...settings, useNativeDriver: Platform.OS !== 'web', isInteraction: false });
