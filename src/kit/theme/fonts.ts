import { Lexend_400Regular } from '@expo-google-fonts/lexend/400Regular';
import { Lexend_600SemiBold } from '@expo-google-fonts/lexend/600SemiBold';
import { Lexend_700Bold } from '@expo-google-fonts/lexend/700Bold';

/** The font files, by the names that `Text` uses. They are loaded before the first page. */
export const fonts = { Lexend_400Regular, Lexend_600SemiBold, Lexend_700Bold };

/** Each font file holds one weight. Other weights get the nearest. */
export function fontOf(weight: string | number | undefined): keyof typeof fonts {
  const wanted = weight === 'bold' ? 700 : Number(weight ?? 400);
  if (wanted >= 700) return 'Lexend_700Bold';
  return wanted >= 600 ? 'Lexend_600SemiBold' : 'Lexend_400Regular';
}
