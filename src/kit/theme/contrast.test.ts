import edition from '../../../config/appconfig.json';
import { Config } from '../../core/config/Config';
import { getColor, type Slot } from '../../core/style';
import { Variables } from '../../core/Variables';
import { contrast } from './colour';
import { status } from './status';

const TEXT = 4.5;
const LARGE = 3;

/** What the kit draws from the edition's palette: key, drawn slot, slot behind it, least contrast. */
const pairs: [string, Slot, Slot, number][] = [
  ['App', 'color7', 'color5', TEXT],
  ['appBarWidget', 'color5', 'color1', TEXT],
  ['BrandingWidget', 'color5', 'color1', TEXT],
  ['CardWidget', 'color1', 'color5', TEXT],
  ['CircularWidget', 'color5', 'color4', LARGE],
  ['CircularWidget', 'color1', 'color4', LARGE],
  ['ConnectivityWidget', 'color5', 'color1', TEXT],
  ['CustomPlainListWidget', 'color8', 'color5', TEXT],
  ['DorvCardWidgetPlain', 'color5', 'color7', TEXT],
  ['DorvCardWidgetPlain', 'color5', 'accent2', TEXT],
  ['DorvCardWidgetPlain', 'color8', 'accent2', LARGE],
  ['EmptyStateWidget', 'color8', 'color5', TEXT],
  ['ErrorPage', 'color8', 'color5', TEXT],
  ['Header', 'color5', 'color1', TEXT],
  ['LoadingWidget', 'color5', 'accent2', TEXT],
  ['PromptPage', 'color5', 'color1', TEXT],
  ['ToggleSettingsListTile', 'color8', 'color5', TEXT],
  ['WideButtonPrimaryOutline', 'color1', 'color5', TEXT],
  ['WideButtonPrimaryOutline', 'color5', 'color1', TEXT],
  ['WideButtonPrimaryOutline', 'color8', 'color5', TEXT],
];

test('everything drawn from the palette can be read', () => {
  Variables.config = Config.fromMap(edition);
  const weak = pairs
    .map(([key, drawn, behind, least]) => ({
      pair: `${key}: ${drawn} on ${behind}`,
      missing: least - contrast(getColor(key, drawn), getColor(key, behind)),
    }))
    .filter(({ missing }) => missing > 0);
  expect(weak).toEqual([]);
});

test.each(['error', 'success', 'warning', 'control'] as const)(
  'the %s colour can be read on white and on its tint',
  (name) => {
    const { text, tint } = status[name];
    expect(contrast(text, '#FFFFFF')).toBeGreaterThanOrEqual(TEXT);
    expect(contrast(text, tint)).toBeGreaterThanOrEqual(name === 'control' ? LARGE : TEXT);
  },
);
