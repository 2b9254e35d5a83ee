// The Firebase package defines a notification colour too, and the build fails with two of them.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const COLOUR = 'com.google.firebase.messaging.default_notification_color';

module.exports = (config) =>
  withAndroidManifest(config, (file) => {
    const { 'meta-data': settings = [] } = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults);
    const colour = settings.find(({ $ }) => $['android:name'] === COLOUR);
    if (!colour) throw new Error('AndroidManifest.xml has changed: it names no colour for notifications');
    colour.$['tools:replace'] = 'android:resource';
    return file;
  });
