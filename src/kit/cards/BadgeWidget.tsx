import type { ReactNode } from 'react';
import { View } from 'react-native';
import { centred } from '../theme/layout';

/** The frame in which a card's content stands. */
export function BadgeWidget({ children }: { children: ReactNode }) {
  return <View style={centred}>{children}</View>;
}
