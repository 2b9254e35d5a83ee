import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../core/platform/textScale';

/** Less high than this are only phones held sideways. */
export const LOW = 480;

/** Whether pictures make room for words: the screen is low, or small for letters as large as these. */
export const useIsLow = (): boolean => useWindowDimensions().height / useTextScale() < LOW;
