import { AvatarConfig } from '../../clients/avatar/AvatarConfig';

export interface AvatarSetting {
  /** Read out by screen readers, in place of the picture. */
  name: string;
  /** The code of the back end. */
  value: string;
  /** Set when only this gender has the option. */
  gender?: 'female' | 'male';
  /** Drawn as a plain colour instead of a picture. */
  color?: string;
}

type Part =
  'gender' | 'skinColor' | 'hair' | 'spectacles' | 'eyebrowColor' | 'eyeColor' | 'facialHair' | 'shirt' | 'pants';

// The codes keep the back end's spelling: "beidge", "stuble", here a blank, there a "_".

const genderList: AvatarSetting[] = [
  { name: 'Female', value: 'female' },
  { name: 'Male', value: 'male' },
];

const skinColors = (darker: string): AvatarSetting[] => [
  { name: 'Light', value: 'skincolor_white', color: '#F7B382' },
  { name: 'Dark', value: 'skincolor_beidge', color: '#BD7D51' },
  { name: 'Darker', value: darker, color: '#864C2D' },
];
const skinColorListFemale = skinColors('skincolor_dark_brown');
const skinColorListMale = skinColors('skincolor_dark brown');

const eyeColors: AvatarSetting[] = [
  { name: 'Blue', value: 'eye_color_blue', color: '#4CA7B7' },
  { name: 'Brown', value: 'eye_color_brown', color: '#93672F' },
  { name: 'Green', value: 'eye_color_green', color: '#5B9226' },
];

const eyebrows = (stem: string): AvatarSetting[] => [
  { name: 'Black', value: `${stem}_black` },
  { name: 'Grey', value: `${stem}_grey` },
  { name: 'Blonde', value: `${stem}_blond` },
  { name: 'Brown', value: `${stem}_brown` },
  { name: 'Red', value: `${stem}_red` },
];
const eyebrowsFemale = eyebrows('eyebrows');
const eyebrowsMale = eyebrows('eyebrow');

const spectacles: AvatarSetting[] = [
  { name: 'None', value: 'spectacles_none' },
  { name: 'Black', value: 'spectacles_black' },
  { name: 'Red', value: 'spectacles_red' },
];

const shirts: AvatarSetting[] = [
  { name: 'Long Shirt', value: 'long_shirt_rectangle', gender: 'female' },
  { name: 'Short Shirt', value: 'short_shirt_rectangle', gender: 'male' },
  { name: 'Long Shirt', value: 'long_shirt_rectangle', gender: 'male' },
];

const pants: AvatarSetting[] = [
  { name: 'Short Pants', value: 'short_pants_rectangle' },
  { name: 'Long Pants', value: 'long_pants_rectangle' },
];

const COLOURS = ['black', 'blond', 'brown', 'grey', 'red'];

const inColours = (stem: string, name: string, colours = COLOURS): AvatarSetting[] =>
  colours.map((colour) => ({ name: `${name}, ${colour}`, value: `${stem}_${colour}` }));

const facialHair: AvatarSetting[] = [
  { name: 'None', value: 'facial_hair_none' },
  ...inColours('facial_hair_long_short', 'Long beard'),
  ...inColours('facial_hair_short_beard', 'Short beard'),
  { name: 'Stubble', value: 'facial_hair_stuble' },
  ...inColours('facial_hair_moustache', 'Moustache'),
];

const hairOf = (gender: 'female' | 'male', ...styles: Parameters<typeof inColours>[]): AvatarSetting[] =>
  styles.flatMap((style) => inColours(...style).map((setting) => ({ ...setting, gender })));

const hairstyles: AvatarSetting[] = [
  ...hairOf(
    'female',
    ['hair_long_7_straight', 'Long and straight', ['black', 'blonde', 'brown', 'grey', 'red']],
    ['hair_medium_5_afro', 'Large afro'],
    ['hair_medium_6_wavy', 'Long and wavy'],
    ['hair_short_1_straight', 'Straight bob'],
    ['hair_short_2_straight', 'Braided bob', ['black', 'blond', 'brown']],
    ['hair_short_3_afro', 'Short afro'],
    ['hair_short_4_spiky', 'Short and spiky'],
  ),
  ...hairOf(
    'male',
    ['hair_1_short', 'Close crop'],
    ['hair_2_short', 'Short dreadlocks', ['black', 'brown', 'grey', 'red']],
    ['hair_3_short', 'Side parting'],
    ['hair_4_short', 'Curls on top'],
  ),
];

export interface AvatarPage {
  configKey: Part;
  title: string;
  options: readonly AvatarSetting[];
}

/** Leaves out pages without options, such as facial hair for women. */
export function pagesFor({ gender }: { gender: string }): AvatarPage[] {
  const isMale = gender === 'male';
  const fitting = (options: readonly AvatarSetting[]) => options.filter((option) => option.gender === gender);
  const pages: AvatarPage[] = [
    { configKey: 'gender', title: 'Select a Gender', options: genderList },
    {
      configKey: 'skinColor',
      title: 'Select Skin Colour',
      options: isMale ? skinColorListMale : skinColorListFemale,
    },
    { configKey: 'hair', title: 'Select a Hairstyle', options: fitting(hairstyles) },
    { configKey: 'spectacles', title: 'Spectacles', options: spectacles },
    { configKey: 'eyebrowColor', title: 'Eyebrow Colour', options: isMale ? eyebrowsMale : eyebrowsFemale },
    { configKey: 'eyeColor', title: 'Eye Colour', options: eyeColors },
    { configKey: 'facialHair', title: 'Facial Hair', options: isMale ? facialHair : [] },
    { configKey: 'shirt', title: 'Select a Shirt', options: fitting(shirts) },
    { configKey: 'pants', title: 'Select Pants', options: pants },
  ];
  return pages.filter(({ options }) => options.length > 0);
}

/** The look that the wizard begins with for a member who has none yet. */
export const firstLook = AvatarConfig.fromMap({
  avatarVersion: 'wizard_3',
  eyeColor: 'eye_color_brown',
  eyebrowColor: 'eyebrow_black',
  facialHair: 'facial_hair_none',
  gender: 'female',
  hair: 'hair_1_short_black',
  pants: 'short_pants_rectangle',
  shirt: 'long_shirt_rectangle',
  skinColor: 'skincolor_beidge',
  spectacles: 'spectacles_none',
});
