import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../core/platform/textScale';

/** Only phones in landscape are lower than this. */
export const LOW = 480;

/** Whether pictures must make room for text, because the screen is low or the text is large. */
export const useIsLow = (): boolean => useWindowDimensions().height / useTextScale() < LOW;
