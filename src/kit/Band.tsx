import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colour } from '../core/style';
import { Cloth } from './drawings/Cloth';

interface Props {
  background?: string;
  /** Draws a flower print behind the content. Not for long text. */
  hasCloth?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A coloured block for the `band` of a page: it continues the app bar and has round corners at its foot. */
export const Band = ({ background = colour('main'), hasCloth, style, children }: Props) => (
  <View style={[styles.band, { backgroundColor: background }, style]}>
    {hasCloth && <Cloth />}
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
