import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../../../core/platform/textScale';

/** On a narrower screen, or with larger text, half the width would break words such as "Cholesterol". */
const MIN_WIDTH = 350;

/** Whether two tiles fit side by side. */
export const useHasColumns = (): boolean => useWindowDimensions().width / useTextScale() >= MIN_WIDTH;
