import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../core/platform/textScale';

/** Only phones in landscape are lower than this. */
export const SHORT_SCREEN = 480;

/** Small phones are lower than this. */
export const SMALL_PHONE = 700;

/** Whether pictures must make room for text, because the screen is low or the text is large. */
export const useIsShortScreen = (limit = SHORT_SCREEN): boolean =>
  useWindowDimensions().height / useTextScale() < limit;
