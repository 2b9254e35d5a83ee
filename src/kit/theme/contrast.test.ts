import { readdirSync, readFileSync } from 'node:fs';
import edition from '#edition/appconfig.json';
import { Config } from '../../core/config/Config';
import { readColour } from '../../core/config/colours';
import { getColor, type Swatch } from '../../core/style';
import { Variables } from '../../core/Variables';
import { contrast } from './colour';
import { status } from './status';

const TEXT = 4.5;
const LARGE = 3;
/** For a line between two things, or the track of a bar. */
const SEEN = 1.2;

/** The contrast that a colour needs with each slot. */
type Neighbours = Partial<Record<Swatch, number>>;

/** The colours that each colour is drawn on, or that are drawn on it. */
const neighbours: Readonly<Record<Swatch, Neighbours>> = {
  color1: { color5: TEXT },
  color1Vivra: { color5: TEXT },
  color2: { color5: TEXT },
  color3: { color1: LARGE, color7: LARGE, accent2: LARGE },
  color4: { color1: LARGE, color5: LARGE },
  color5: { color1: TEXT, color7: TEXT },
  color6: { color5: SEEN },
  color7: { color5: TEXT },
  color8: { color5: TEXT },
  accent1: { color5: TEXT },
  accent2: { color5: TEXT },
  accent3: { color5: TEXT },
};

/** Colours that are used differently from others in their slot. */
const others: Readonly<Record<string, Neighbours>> = {
  'DateRangeWidget.color1': { color5: TEXT },
  'DorvCardWidgetPlain.color8': { accent2: LARGE },
  'HealthStoryPage.accent2': { color7: TEXT, color8: TEXT },
  'LoadingWidget.accent2': { color7: TEXT, color1: LARGE },
  'OutlineInputBorder.color1': { color5: LARGE },
};

const colours = Object.entries<Record<string, string>>(edition.style.colors).flatMap(([name, palette]) =>
  Object.entries(palette).map(([slot, value]) => ({ name, slot, value })),
);

test('every colour of the configuration is valid and opaque: "0x003087" instead of "0xFF003087" would be invisible', () => {
  expect(colours.filter(({ value }) => !readColour(value)?.endsWith('ff'))).toEqual([]);
});

test('every colour of the configuration is used', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));
  const code = files.map((file) => readFileSync(`src/${file}`, 'utf8')).join();
  const isAskedFor = (name: string, slot: string) => code.includes(`'${name}'`) && Object.hasOwn(neighbours, slot);
  expect(colours.filter(({ name, slot }) => !isAskedFor(name, slot))).toEqual([]);
});

test('all colours of the palette can be read', () => {
  Variables.config = Config.fromMap(edition);
  const named = colours.map(({ name, slot }) => `${name}.${slot}`);
  const weak = [...new Set([...named, ...Object.keys(others)])].flatMap((colour) => {
    const [name, slot] = colour.split('.') as [string, Swatch];
    // A colour that repeats the one of "App" may have neighbours that are never drawn together.
    if (name !== 'App' && !others[colour] && getColor(name, slot) === getColor('App', slot)) return [];
    return Object.entries(others[colour] ?? neighbours[slot]).flatMap(([neighbour, least]) => {
      const has = contrast(getColor(name, slot), getColor(name, neighbour as Swatch));
      return has < least ? { colour, beside: `${name}.${neighbour}`, has, least } : [];
    });
  });
  expect(weak).toEqual([]);
});

test.each(['error', 'success', 'warning', 'control', 'disabled'] as const)(
  'the %s colour can be read on white and on its tint',
  (name) => {
    const { text, tint } = status[name];
    expect(contrast(text, '#FFFFFF')).toBeGreaterThanOrEqual(TEXT);
    expect(contrast(text, tint)).toBeGreaterThanOrEqual(name === 'control' ? LARGE : TEXT);
  },
);
