import edition from '../../../config/appconfig.json';
import { Config } from '../../core/config/Config';
import { getColor, type Slot } from '../../core/style';
import { Variables } from '../../core/Variables';
import { contrast } from './colour';
import { status } from './status';

const TEXT = 4.5;
const LARGE = 3;

/** What the kit draws from the edition's palette: what is drawn, what lies behind it, least contrast. */
const pairs: [drawn: string, behind: string, least: number][] = [
  ['App.color7', 'App.color5', TEXT],
  ['App.color1', 'App.color5', TEXT],
  ['App.color3', 'App.color1', LARGE],
  ['App.color3', 'App.accent2', LARGE],
  ...[
    'appBarWidget',
    'BotWidget',
    'ComingSoonPage',
    'HealthscoreHistoryWidget',
    'ImageViewPage',
    'PDFPage',
    'WebViewPage',
  ].map((page): [string, string, number] => ['appBarWidget.color5', `${page}.color1`, TEXT]),
  ['BrandingWidget.color5', 'BrandingWidget.color1', TEXT],
  ['CardWidget.color1', 'App.color5', TEXT],
  ['CircularWidget.color5', 'CircularWidget.color4', LARGE],
  ['CircularWidget.color1', 'CircularWidget.color4', LARGE],
  ['ConnectivityWidget.color5', 'ConnectivityWidget.color1', TEXT],
  ['CustomPlainListWidget.color1', 'App.color5', LARGE],
  ['CustomPlainListWidget.color7', 'App.color5', TEXT],
  ['CustomPlainListWidget.color8', 'App.color5', TEXT],
  ['DorvCardWidgetPlain.color5', 'DorvCardWidgetPlain.color7', TEXT],
  ['DorvCardWidgetPlain.color5', 'DorvCardWidgetPlain.accent2', TEXT],
  ['DorvCardWidgetPlain.color8', 'DorvCardWidgetPlain.accent2', LARGE],
  ['EmptyStateWidget.color8', 'EmptyStateWidget.color5', TEXT],
  ['ErrorPage.color8', 'App.color5', TEXT],
  ['Header.color5', 'Header.color1', TEXT],
  ['Header.color7', 'Header.color5', TEXT],
  ['HeaderWidget.color5', 'HeaderWidget.color1', TEXT],
  ['HealthscoreCardWidget.color5', 'HealthscoreCardWidget.color1', TEXT],
  ['HealthscoreCardWidget.color5', 'HealthscoreCardWidget.color7', TEXT],
  ['HealthscoreCardWidget.color3', 'HealthscoreCardWidget.color7', LARGE],
  ['HealthscoreHistoryWidget.color5', 'HealthscoreHistoryWidget.accent2', TEXT],
  ['ListHeaderWidget.color7', 'App.color5', TEXT],
  ['ListHeaderWidget.color8', 'App.color5', TEXT],
  ['App.color7', 'HealthStoryPage.accent2', TEXT],
  ['HealthStoryPage.color8', 'HealthStoryPage.accent2', TEXT],
  ['LoadingWidget.color7', 'LoadingWidget.accent2', TEXT],
  ['LoadingWidget.color1', 'LoadingWidget.accent2', LARGE],
  ['LoadingWidget.color3', 'ConnectivityWidget.color1', LARGE],
  ['PromptPage.color5', 'PromptPage.color1', TEXT],
  ['PromptPage.color8', 'PromptPage.color5', TEXT],
  ['showInfoPopup.color7', 'showInfoPopup.color5', TEXT],
  ['ToggleSettingsListTile.color1', 'App.color5', LARGE],
  ['ToggleSettingsListTile.color8', 'App.color5', TEXT],
  ['WideButtonPrimaryOutline.color1', 'WideButtonPrimaryOutline.color5', TEXT],
  ['WideButtonPrimaryOutline.color8', 'WideButtonPrimaryOutline.color5', TEXT],
  // The white buttons also stand on cards and busy views.
  ['WideButtonPrimaryOutline.color5', 'App.color7', TEXT],
  ['WideButtonPrimaryOutline.color5', 'App.accent2', TEXT],
];

function colourOf(name: string): string {
  const [key = '', slot] = name.split('.');
  return getColor(key, slot as Slot);
}

test('everything drawn from the palette can be read', () => {
  Variables.config = Config.fromMap(edition);
  const weak = pairs
    .map(([drawn, behind, least]) => ({ drawn, behind, least, has: contrast(colourOf(drawn), colourOf(behind)) }))
    .filter(({ has, least }) => has < least);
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
