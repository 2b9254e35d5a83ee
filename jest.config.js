const expo = require('jest-expo/jest-preset');
const edition = require('./config/edition');

// The members' time zone. In UTC no test would notice a timestamp that is taken for a day.
process.env.TZ = 'Africa/Johannesburg';

// Packages that ship only ES modules have to be compiled too.
const [first, ...rest] = expo.transformIgnorePatterns;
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
  transformIgnorePatterns: [first.replace('(?!(', '(?!(lucide-react-native|'), ...rest],
};

const localBackend = {
  displayName: 'local back end',
  testMatch: ['<rootDir>/local-backend/**/*.test.ts'],
  transform: { [SCRIPTS]: [compiler, options] },
};

// On a busy machine compiling the first test takes long.
module.exports = { projects: [app, localBackend], testTimeout: 60_000 };
