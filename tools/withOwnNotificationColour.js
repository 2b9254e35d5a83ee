// The cloud package brings a colour for notifications of its own, and the build ends where two are named.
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
