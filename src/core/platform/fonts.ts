import { type FontSource, loadAsync } from 'expo-font';

/** Loads the app's fonts, each under the name that text styles give. */
export const loadFonts = (fonts: Record<string, FontSource>): Promise<void> => loadAsync(fonts);
