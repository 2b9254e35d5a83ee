// Up to Android 9 the camera hands its pictures over through the phone's shared files. Newer phones are not asked.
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
