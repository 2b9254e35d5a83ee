import appConfig from '../../config/appconfig.json';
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

test('a page with an entry of its own does not fall back for a missing slot', () => {
  colours({ LoginPage: { color1: '0xFF0A6B5E' } });
  expect(getColor('LoginPage', 'color1')).toBe('#0a6b5eff');
  expect(() => getColor('LoginPage', 'color5')).toThrow('color5');
});
