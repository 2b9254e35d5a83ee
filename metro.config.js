const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const edition = require('./config/edition');

const config = getDefaultConfig(__dirname);

// A module runs when something first needs it, not when the app starts: most of the app is not on the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

/** The record as phones carry it: it announces the version of this very build, so that the first start waits for nothing. */
function carriedRecord() {
  const { name, build, record } = edition;
  const version = build.version.replace('+', '.');
  const folder = join(__dirname, '.build');
  const file = join(folder, `appconfig-${name}.json`);
  mkdirSync(folder, { recursive: true });
  const text = JSON.stringify({ ...record, version: { ...record.version, android: version, ios: version } });
  // Beside the local back end (tools/phone.mjs) its addresses have to hold from the first start too.
  const { LOCAL_BACKEND: host } = process.env;
  writeFileSync(file, host ? text.replaceAll('https://api.kelo.example', host) : text);
  return file;
}

/** An address that begins with "/" lies on the page's own, and a phone has none: it would look for a connection for ever. */
function checkAddresses() {
  const isRelease = process.argv.includes('export:embed') && process.env.NODE_ENV === 'production';
  const wrong = Object.keys(process.env).filter(
    (name) => name.startsWith('EXPO_PUBLIC_') && process.env[name].startsWith('/'),
  );
  if (isRelease && wrong.length > 0) throw new Error(`A phone needs full addresses (https://…): ${wrong.join(', ')}`);
}

checkAddresses();
const carried = { type: 'sourceFile', filePath: carriedRecord() };
/** What libraries bring to the first screen in a browser, though nothing there calls it. */
const unused = [
  // Animated lists, and with them all lists.
  ['react-native-web', /\/Animated(Flat|Section)List$/],
  // Two parsers of transforms: a browser reads those itself.
  ['react-native-svg', /^\.\/transform(ToRn)?$/],
];
const isUnused = (name, from) => unused.some(([library, path]) => path.test(name) && from.includes(`/${library}/`));
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web' && name === '#edition/appconfig.json') return carried;
  if (name.startsWith('#edition/')) {
    return context.resolveRequest(context, name.replace('#edition', edition.folder), platform);
  }
  if (platform === 'web' && isUnused(name, context.originModulePath)) return { type: 'empty' };
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
