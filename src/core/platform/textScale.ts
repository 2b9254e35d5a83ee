import { useWindowDimensions } from 'react-native';

/** The text size that the member has set; 1 is normal. */
export const useTextScale = (): number => useWindowDimensions().fontScale;

/** How much the app itself must enlarge its texts. On phones the system does it. */
export const drawnScale = 1;
