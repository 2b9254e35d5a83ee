import { type FontSource, loadAsync } from 'expo-font';

/** Loads the app's fonts under the names that text styles use. */
export const loadFonts = (fonts: Record<string, FontSource>): Promise<void> => loadAsync(fonts);
