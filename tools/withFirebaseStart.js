// The Firebase plugin expects an older AppDelegate.swift. It skips the file with only a warning, and Firebase would not
// start. This plugin adds the call, and stops the build if the file changes again.
const { withAppDelegate } = require('expo/config-plugins');

const ANCHOR = /^(\s*)let delegate = ReactNativeDelegate\(\)/m;

module.exports = (config) =>
  withAppDelegate(config, (file) => {
    const { contents } = file.modResults;
    if (contents.includes('FirebaseApp.configure()')) return file;
    if (!ANCHOR.test(contents)) throw new Error('AppDelegate.swift has changed: the cloud services would not start');
    file.modResults.contents = contents.replace(ANCHOR, '$1FirebaseApp.configure()\n$&');
    return file;
  });
