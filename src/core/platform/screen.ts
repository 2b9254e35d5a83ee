import { useKeepAwake } from 'expo-keep-awake';

/** Keeps the screen on while the page is open. Browsers may refuse that. */
export const useScreenOn = (): void => useKeepAwake(undefined, { suppressDeactivateWarnings: true });
