const { existsSync } = require('node:fs');
const { join } = require('node:path');

const hasCloud = existsSync(join(__dirname, 'GoogleService-Info.plist'));

module.exports = {
  dependencies: {
    // Its build step for iPhones ends the build where the file of the cloud project is missing.
    '@react-native-firebase/crashlytics': hasCloud ? {} : { platforms: { ios: { scriptPhases: [] } } },
    // Only the iPhone's health package needs it: on Android it would be compiled for nothing.
    'react-native-nitro-modules': { platforms: { android: null } },
  },
};
