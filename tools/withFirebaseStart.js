// The cloud package looks for an older shape of AppDelegate.swift and skips with a warning, so the app would start
// without it. This puts the call in, and stops the build should the file change again.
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
