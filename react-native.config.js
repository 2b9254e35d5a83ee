const { existsSync } = require('node:fs');
const { join } = require('node:path');

const hasCloud = existsSync(join(__dirname, 'GoogleService-Info.plist'));

module.exports = {
  dependencies: {
    // Its iOS build step fails without the Firebase file.
    '@react-native-firebase/crashlytics': hasCloud ? {} : { platforms: { ios: { scriptPhases: [] } } },
    // Only the iOS health package needs it.
    'react-native-nitro-modules': { platforms: { android: null } },
  },
};
