const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const edition = require('./config/edition');

const config = getDefaultConfig(__dirname);

// Runs a module on first use, not at the start: the first screen needs only a few.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

/**
 * The configuration that is bundled for phones. It names this build's version, so that the first start doesn't wait for
 * a download.
 */
function carriedRecord() {
  const { name, build, record } = edition;
  const version = build.version.replace('+', '.');
  // With the local back end (tools/phone.mjs) the addresses must work from the first start.
  const { LOCAL_BACKEND: host } = process.env;
  const folder = join(__dirname, '.build');
  // Builds for different back ends may run at the same time.
  const file = join(folder, `appconfig-${name}${host ? `-${new URL(host).host.replace(/\W/g, '-')}` : ''}.json`);
  mkdirSync(folder, { recursive: true });
  const text = JSON.stringify({ ...record, version: { ...record.version, android: version, ios: version } });
  writeFileSync(file, host ? text.replaceAll('https://api.kelo.example', host) : text);
  return file;
}

/** An address starting with "/" is relative to a web page. A phone has none, and every request would fail. */
function checkAddresses() {
  const isRelease = process.argv.includes('export:embed') && process.env.NODE_ENV === 'production';
  const wrong = Object.keys(process.env).filter(
    (name) => name.startsWith('EXPO_PUBLIC_') && process.env[name].startsWith('/'),
  );
  if (isRelease && wrong.length > 0) throw new Error(`A phone needs full addresses (https://…): ${wrong.join(', ')}`);
}

checkAddresses();
const carried = { type: 'sourceFile', filePath: carriedRecord() };
/** Library code that the web app never calls. Leaving it out makes the first screen load faster. */
const unused = [
  // Animated lists, which import all other lists.
  ['react-native-web', /\/Animated(Flat|Section)List$/],
  // Two parsers of transforms, which browsers parse themselves.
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
