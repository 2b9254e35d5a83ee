import type { ReactNode } from 'react';
import { View } from 'react-native';
import { centred } from '../theme/layout';

/** Centres the content of a card. */
export function BadgeWidget({ children }: { children: ReactNode }) {
  return <View style={centred}>{children}</View>;
}
