import { useKeepAwake } from 'expo-keep-awake';

/** The screen stays on while the page that asks for it is open. Browsers may refuse that. */
export const useScreenOn = (): void => useKeepAwake(undefined, { suppressDeactivateWarnings: true });
