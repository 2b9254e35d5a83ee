// Android would start the app's screen anew when the member changes the size of her letters or her language, and what she has
// typed would be gone. The toolkit draws the open page anew by itself.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = ['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'];

module.exports = (config) =>
  withAndroidManifest(config, (file) => {
    const { $: screen } = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults);
    const kept = screen['android:configChanges']?.split('|') ?? [];
    screen['android:configChanges'] = [...new Set([...kept, ...CHANGES])].join('|');
    return file;
  });
