import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../../../core/platform/textScale';

/** Half of a narrower screen would cut words such as "Cholesterol" in two, and so would larger letters. */
const NARROWEST = 350;

/** Whether two tiles fit side by side. */
export const useHasColumns = (): boolean => useWindowDimensions().width / useTextScale() >= NARROWEST;
