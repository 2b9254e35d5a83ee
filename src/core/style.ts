import type { TextStyle, ViewStyle } from 'react-native';
import type { Swatch } from './config/colours';
import { configuration } from './Variables';

export type { Swatch };

/** The edition's colour for a page or control, or the one of "App" if it has none. */
export function getColor(classKey: string, slot: Swatch): string {
  const { palettes } = configuration();
  const app = palettes.get('App');
  // "App" needs no `color1Vivra`.
  const colour = palettes.get(classKey)?.get(slot) ?? app?.get(slot) ?? app?.get('color1');
  if (!colour) throw new Error(`The configuration has no ${slot} for ${classKey}`);
  return colour;
}

/** What the colours of "App" are for. */
const roles = {
  main: 'color1',
  second: 'color2',
  /** Only on dark colours. */
  highlight: 'color3',
  page: 'color5',
  /** Text and icons on a dark colour. */
  onDark: 'color5',
  line: 'color6',
  ink: 'color7',
  hint: 'color8',
  chosen: 'accent2',
  /** The flowers printed on the main colour. */
  pattern: 'accent2',
} satisfies Record<string, Swatch>;

export const colour = (role: keyof typeof roles): string => getColor('App', roles[role]);

export const textStyleColor = (classKey: string, slot: Swatch): TextStyle => ({ color: getColor(classKey, slot) });

/** Nothing is smaller: it would be hard to read. */
export const smallText: TextStyle = { fontSize: 13 };
export const xMediumText: TextStyle = { fontSize: 13 };
export const mediumText: TextStyle = { fontSize: 15 };
export const xlargeText: TextStyle = { fontSize: 17 };
export const largeText: TextStyle = { fontSize: 22 };
export const hugeText: TextStyle = { fontSize: 30 };
export const boldText: TextStyle = { fontWeight: 600 };
/** For secondary text. It isn't slanted: the font has no italics, and simulated ones are hard to read. */
export const italicText = (): TextStyle => ({ ...mediumText, color: colour('hint') });

/** The line under a row of a list. */
export const greyBottomBorder = (): ViewStyle => ({
  borderBottomWidth: 1,
  borderBottomColor: getColor('BoxDecoration', 'color6'),
});

export const customOutlineBorder = (): ViewStyle => ({
  borderWidth: 1,
  borderRadius: 10,
  borderColor: getColor('OutlineInputBorder', 'color1'),
});

export const customOutlineBorderFocussed = (): ViewStyle => ({
  ...customOutlineBorder(),
  borderWidth: 2,
  borderColor: getColor('CustomForm', 'color1'),
});

/** The dark look of the date dialogs. */
export const dialogTheme = () => ({
  background: getColor('LocationSearchWidget', 'color7'),
  /** Behind the chosen day. */
  primary: getColor('DateRangeWidget', 'color1'),
  text: getColor('DateRangeWidget', 'color5'),
  button: { backgroundColor: getColor('DateRangeWidget', 'color7'), borderRadius: 50 } satisfies ViewStyle,
});
