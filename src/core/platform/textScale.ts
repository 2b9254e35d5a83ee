import { useWindowDimensions } from 'react-native';

/** How much larger than usual the member reads; 1 is usual. */
export const useTextScale = (): number => useWindowDimensions().fontScale;

/** By how much the app itself has to enlarge its letters: phones do it for every text. */
export const drawnScale = 1;
