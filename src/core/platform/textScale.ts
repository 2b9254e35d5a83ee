import { PixelRatio, useWindowDimensions } from 'react-native';

/** The text size that the member has set; 1 is normal. */
export const useTextScale = (): number => useWindowDimensions().fontScale;

/** The same at this moment, for what need not follow a change. */
export const textScale = (): number => PixelRatio.getFontScale();

/** How much the app itself must enlarge its texts. On phones the system does it. */
export const drawnScale = 1;
