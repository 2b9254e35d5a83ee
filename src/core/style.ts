import type { TextStyle, ViewStyle } from 'react-native';
import { isKeyMap, own } from './records';
import { configuration } from './Variables';

export type Slot =
  | 'color1'
  | 'color2'
  | 'color3'
  | 'color4'
  | 'color5'
  | 'color6'
  | 'color7'
  | 'color8'
  | 'accent1'
  | 'accent2'
  | 'accent3'
  | 'color1Vivra';

/** "0xAARRGGBB" or decimal, of any length; its low 32 bits are the colour. */
function colour(text: string): string {
  const [, sign, digits] = /^([+-]?)(0x[0-9a-f]+|\d+)$/i.exec(text) ?? [];
  if (!digits) throw new Error('A colour of the configuration is no integer');
  const argb = BigInt.asUintN(32, sign === '-' ? -BigInt(digits) : BigInt(digits))
    .toString(16)
    .padStart(8, '0');
  return `#${argb.slice(2)}${argb.slice(0, 2)}`;
}

/** The edition's colour for a slot of the named page or control; "App" serves all that have no entry of their own. */
export function getColor(classKey: string, slot: Slot): string {
  const { colors } = configuration().style;
  const entry = isKeyMap(colors) ? (own(colors, classKey) ?? own(colors, 'App')) : null;
  const text = isKeyMap(entry) ? own(entry, slot) : null;
  if (typeof text !== 'string') throw new Error(`The configuration has no ${slot} for ${classKey}`);
  return colour(text);
}

export const textStyleColor = (classKey: string, slot: Slot): TextStyle => ({ color: getColor(classKey, slot) });

export const smallText: TextStyle = { fontSize: 11 };
export const xMediumText: TextStyle = { fontSize: 13 };
export const mediumText: TextStyle = { fontSize: 15 };
export const xlargeText: TextStyle = { fontSize: 17 };
export const largeText: TextStyle = { fontSize: 22 };
export const boldText: TextStyle = { fontWeight: 600 };
export const italicText: TextStyle = { fontStyle: 'italic' };

/** The rule under a row of a list. */
export const greyBottomBorder = (): ViewStyle => ({
  borderBottomWidth: 1,
  borderBottomColor: getColor('BoxDecoration', 'color6'),
});

/** The border of a field at rest, and while it is typed into. */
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
  /** All writing. */
  text: getColor('DateRangeWidget', 'color5'),
  button: { backgroundColor: getColor('DateRangeWidget', 'color7'), borderRadius: 50 } satisfies ViewStyle,
});
