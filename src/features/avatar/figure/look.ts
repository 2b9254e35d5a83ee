import type { AvatarConfig } from '../../../clients/avatar/AvatarConfig';

export type Gender = 'female' | 'male';

export const genderOf = ({ gender }: AvatarConfig): Gender => (gender === 'male' ? 'male' : 'female');

/** Finds the key that the code contains: "blond" in "hair_short_3_afro_blond". Unknown codes get the first entry. */
export function entryFor<T>(table: Readonly<Record<string, T>>, code: string): T {
  const names = Object.keys(table);
  return table[names.find((name) => code.replace(' ', '_').includes(name)) ?? (names[0] as string)] as T;
}

export const tonesOf = (look: AvatarConfig): Tones => ({
  ...always,
  ...entryFor(skins, look.skinColor),
  ...entryFor(eyes, look.eyeColor),
  ...entryFor(hairColours, look.hair),
});

/** Colours by tone name. The first row of each table is the default for unknown codes. */
export type Tones = Readonly<Record<string, string>>;
type Table = Readonly<Record<string, Tones>>;

const skins: Table = {
  beidge: tinted('#BD7D51', '#985A34', '#DDA578', '#CF6440', '#B4553F', '#FFF8F0'),
  white: tinted('#F7B382', '#DE9062', '#FFD2AF', '#EE7B5C', '#DD6F5E', '#FFFCF8'),
  dark_brown: tinted('#864C2D', '#633119', '#B0703F', '#B5532E', '#A84E3A', '#FBF0E4'),
};

/** `dim` is for lines and the shadow below the chin. Two digits after a colour are its opacity. */
function tinted(skin: string, dim: string, glow: string, blush: string, lip: string, eyeWhite: string): Tones {
  return { skin, dim, shade: `${dim}40`, glow: `${glow}80`, blush: `${blush}52`, lip, eyeWhite };
}

/** Hides body and trousers, to show the shirt alone. */
export const alone: Tones = { skin: 'none', dim: 'none', shade: 'none', trousers: 'none', trousersDim: 'none' };

/** Other tones for two hair colours that would be invisible on the darkest skin. */
const onDarkest: Table = {
  brown: { hair: '#3A1C0E', strand: '#57301C', deep: '#241007' },
  red: { hair: '#D4713F', strand: '#E8935F', deep: '#A8431F' },
};

/** The colours of eyebrows or a beard. */
export function faceHairTones({ skinColor }: AvatarConfig, code: string): Tones {
  const isDarkest = entryFor(skins, skinColor) === skins.dark_brown;
  const seen = isDarkest && Object.keys(onDarkest).find((colour) => code.endsWith(colour));
  return (seen && onDarkest[seen]) || entryFor(hairColours, code);
}

const hairColours: Table = {
  black: { hair: '#261C20', strand: '#463639', deep: '#130D10' },
  blond: { hair: '#E3B04B', strand: '#C48E30', deep: '#AF7B22' },
  brown: { hair: '#6B3F25', strand: '#855433', deep: '#4A2917' },
  grey: { hair: '#A9ABB3', strand: '#CDCFD6', deep: '#878A95' },
  red: { hair: '#A8431F', strand: '#C86536', deep: '#7C2E13' },
};

const eyes: Table = {
  brown: { iris: '#93672F' },
  blue: { iris: '#4CA7B7' },
  green: { iris: '#5B9226' },
};

export const rims: Table = {
  none: { rim: 'none' },
  black: { rim: '#16181F' },
  red: { rim: '#E0443A' },
};

const always: Tones = {
  white: '#FFFFFF',
  ink: '#0C1E4A',
  night: '#1A1216',
  stubble: '#1A121640',
  mouth: '#4A1414',
  tongue: '#E0736A',
  marigold: '#FFB81C',
  cloth: '#1D56B4',
  clothDim: '#123F8C',
  fold: '#0C1E4A40',
  leaf: '#0A6B5E',
  leafDim: '#064C43',
  trousers: '#22315F',
  trousersDim: '#16224A',
};
