import type { ViewStyle } from 'react-native';
import { Constants } from '../../core/Constants';

/** The centred column that all content keeps on wide screens. */
export const column = (): ViewStyle => ({ width: '100%', maxWidth: Constants.maxWidth, alignSelf: 'center' });

export const fill: ViewStyle = { flex: 1 };
export const centred: ViewStyle = { flex: 1, alignItems: 'center', justifyContent: 'center' };
