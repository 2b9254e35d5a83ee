// Android restarts the app's activity when the text size or language changes, and typed text would be lost. React
// Native handles these changes without a restart.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = ['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'];

module.exports = (config) =>
  withAndroidManifest(config, (file) => {
    const { $: screen } = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults);
    const kept = screen['android:configChanges']?.split('|') ?? [];
    screen['android:configChanges'] = [...new Set([...kept, ...CHANGES])].join('|');
    return file;
  });
