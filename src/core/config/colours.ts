import { isKeyMap, type Kind, refuse } from '../records';

/** "App" must have all of these, because pages without their own colours use them. */
const slots = [
  'color1',
  'color2',
  'color3',
  'color4',
  'color5',
  'color6',
  'color7',
  'color8',
  'accent1',
  'accent2',
  'accent3',
] as const;

export type Swatch = (typeof slots)[number] | 'color1Vivra';

/** Colours by slot, in CSS notation. */
type Palette = ReadonlyMap<string, string>;

/** Reads "0xAARRGGBB" or a decimal number of any length. The low 32 bits are the colour. */
export function readColour(value: unknown): string | null {
  const [, sign, digits] = /^([+-]?)(0x[0-9a-f]+|\d+)$/i.exec(typeof value === 'string' ? value : '') ?? [];
  if (!digits) return null;
  const argb = BigInt.asUintN(32, sign === '-' ? -BigInt(digits) : BigInt(digits))
    .toString(16)
    .padStart(8, '0');
  return `#${argb.slice(2)}${argb.slice(0, 2)}`;
}

function readPalette(map: unknown): Palette {
  const colours = Object.entries(isKeyMap(map) ? map : {}).map(([slot, value]) => [slot, readColour(value)] as const);
  return new Map(colours.filter((entry): entry is [string, string] => entry[1] !== null));
}

/**
 * An edition's colours, by the name of the page or control. "App" must be complete. An unreadable colour of any other
 * page counts as missing, so that one mistake doesn't invalidate the whole configuration.
 */
export const palettes: Kind<ReadonlyMap<string, Palette>> = {
  read(map, where) {
    if (!isKeyMap(map)) return refuse(where, 'object', map);
    const all = new Map(Object.entries(map).map(([name, palette]) => [name, readPalette(palette)]));
    const missing = slots.find((slot) => !all.get('App')?.has(slot));
    const given = isKeyMap(map.App) ? map.App : {};
    return missing ? refuse(`${where}.App.${missing}`, 'colour', given[missing] ?? null) : all;
  },
};
