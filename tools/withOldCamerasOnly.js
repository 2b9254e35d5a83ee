// Up to Android 9 taking a picture needs access to shared storage. Newer phones don't ask for it.
const { withAndroidManifest } = require('expo/config-plugins');

const SHARED_FILES = 'android.permission.WRITE_EXTERNAL_STORAGE';
const ANDROID_9 = '28';

module.exports = (config) =>
  withAndroidManifest(config, (file) => {
    const permissions = file.modResults.manifest['uses-permission'];
    const permission = permissions.find(({ $ }) => $['android:name'] === SHARED_FILES);
    if (!permission) throw new Error('AndroidManifest.xml has changed: old phones could not take pictures');
    permission.$['android:maxSdkVersion'] = ANDROID_9;
    return file;
  });
