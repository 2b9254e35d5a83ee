import { isKeyMap, refuse } from '../records';

/** What "App" has to bring, since it serves every page that has no colours of its own. */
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

export type Slot = (typeof slots)[number] | 'color1Vivra';

/** Slot to colour, in the form that views take; null where it is that of "App". */
type Palette = ReadonlyMap<string, string | null>;

/** The palettes of an edition, by the name of the page or control. */
export type Palettes = ReadonlyMap<string, Palette>;

/** "0xAARRGGBB" or decimal, of any length; its low 32 bits are the colour. */
export function readColour(value: unknown): string | null {
  const [, sign, digits] = /^([+-]?)(0x[0-9a-f]+|\d+)$/i.exec(typeof value === 'string' ? value : '') ?? [];
  if (!digits) return null;
  const argb = BigInt.asUintN(32, sign === '-' ? -BigInt(digits) : BigInt(digits))
    .toString(16)
    .padStart(8, '0');
  return `#${argb.slice(2)}${argb.slice(0, 2)}`;
}

/** Legible, and of no scheme: for an edition whose own colours cannot be read. */
export const plainPalette = Object.fromEntries(
  slots.map((slot) => [slot, slot === 'color5' ? '0xFFFFFFFF' : '0xFF333333']),
);

/** Reads a value of the configuration by its keys, wherever it is sound. */
export type Sound = <T>(keys: readonly string[], read: (value: unknown, where: string) => T) => T;

const needed = (name: string): readonly string[] => (name === 'App' ? slots : []);

export function readPalettes(sound: Sound): Palettes {
  const readSlot = (name: string, slot: string): string | null =>
    sound(['style', 'colors', name, slot], (value, where) => {
      const mayLack = (value === undefined || value === null) && !needed(name).includes(slot);
      return mayLack ? null : (readColour(value) ?? refuse(where, 'colour', value));
    });
  const colours = sound(['style', 'colors'], (map, where) => (isKeyMap(map) ? map : refuse(where, 'object', map)));
  return new Map(
    Object.entries({ App: {}, ...colours }).map(([name, palette]) => {
      const given = new Set([...needed(name), ...Object.keys(palette ?? {})]);
      return [name, new Map([...given].map((slot) => [slot, readSlot(name, slot)]))];
    }),
  );
}
