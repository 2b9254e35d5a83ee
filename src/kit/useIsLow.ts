import { useWindowDimensions } from 'react-native';

/** Whether the screen has no height to spare, like that of a phone held sideways. */
export const useIsLow = (): boolean => useWindowDimensions().height < 480;
