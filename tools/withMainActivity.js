// Android restarts the app's activity when the text size or language changes, and typed text would be lost. React
// Native handles these changes without a restart.
// Up to Android 10 another app can put a page of its own, such as a false sign-in, into the task of any activity whose
// affinity it names. An activity without one is safe.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = ['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'];

module.exports = (config) =>
  withAndroidManifest(config, (file) => {
    const { $: screen } = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults);
    const kept = screen['android:configChanges']?.split('|') ?? [];
    screen['android:configChanges'] = [...new Set([...kept, ...CHANGES])].join('|');
    screen['android:taskAffinity'] = '';
    return file;
  });
