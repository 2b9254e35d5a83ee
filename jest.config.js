const expo = require('jest-expo/jest-preset');
const edition = require('./config/edition');

// The members' time zone. In UTC no test would notice a timestamp that is taken for a day.
process.env.TZ = 'Africa/Johannesburg';

/** These packages ship only ES modules, so they have to be compiled too. */
const MODULES = '@noble|brotli|dfa|fontkit|linebreak|lucide-react-native|unicode-properties|unicode-trie';
const [first, ...rest] = expo.transformIgnorePatterns;
const transformIgnorePatterns = [first.replace('(?!(', `(?!(${MODULES}|`), ...rest];
const SCRIPTS = '\\.[jt]sx?$';
const [compiler, options] = expo.transform[SCRIPTS];

const app = {
  displayName: 'app',
  preset: 'jest-expo',
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
  setupFiles: ['./jest.setup.js'],
  moduleNameMapper: { '^#edition/(.*)$': `${edition.folder}/$1` },
  transform: {
    ...expo.transform,
    [SCRIPTS]: [compiler, { ...options, plugins: [require.resolve('./tools/requireLazily')] }],
    '\\.mjs$': [compiler, options],
  },
  transformIgnorePatterns,
};

const localBackend = {
  displayName: 'local back end',
  testMatch: ['<rootDir>/local-backend/**/*.test.ts'],
  transform: { [SCRIPTS]: [compiler, options] },
  transformIgnorePatterns,
};

// On a busy machine compiling the first test takes long.
module.exports = { projects: [app, localBackend], testTimeout: 60_000 };
