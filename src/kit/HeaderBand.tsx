import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colour } from '../core/style';
import { FlowerPattern } from './drawings/FlowerPattern';

interface Props {
  background?: string;
  /** Draws a flower print behind the content. Not for long text. */
  hasPattern?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A coloured block for the `band` of a page: it continues the app bar and has round corners at its foot. */
export const HeaderBand = ({ background = colour('main'), hasPattern, style, children }: Props) => (
  <View style={[styles.band, { backgroundColor: background }, style]}>
    {hasPattern && <FlowerPattern />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    gap: 10,
    padding: 20,
    paddingBottom: 30,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
    overflow: 'hidden',
  },
});
