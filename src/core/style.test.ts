import appConfig from '../../config/editions/kelo/appconfig.json';
import { Config } from './config/Config';
import { getColor } from './style';
import { Variables } from './Variables';

const { App } = appConfig.style.colors;

const colours = (colors: object) => {
  Variables.config = Config.fromMap({ ...appConfig, style: { colors: { App, ...colors } } });
};

test.each([
  ['0xFF003087', '#003087ff'],
  ['4278202503', '#003087ff'],
  ['0x003087', '#00308700'],
  ['0x123456789AFF003087', '#003087ff'],
])('the colour %s is drawn as %s', (given, drawn) => {
  colours({ AnyPage: { color1: given } });
  expect(getColor('AnyPage', 'color1')).toBe(drawn);
});

test('a page without a readable colour uses the one of the app', () => {
  colours({ LoginPage: { color1: '0xFF0A6B5E', color3: 'green' }, HomePage: null });
  const drawn = [getColor('LoginPage', 'color1'), getColor('LoginPage', 'color3'), getColor('LoginPage', 'color5')];
  expect(drawn).toEqual(['#0a6b5eff', getColor('App', 'color3'), getColor('App', 'color5')]);
  expect(getColor('HomePage', 'color1')).toBe(getColor('App', 'color1'));
});

test('an edition without a colour of its own for the wellness programme uses that of its app bars', () => {
  colours({ App: { ...App, color1Vivra: null } });
  expect(getColor('VivraHomePage', 'color1Vivra')).toBe(getColor('App', 'color1'));
});
