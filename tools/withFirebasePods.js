// By default the Firebase packages use Swift packages, which can't be linked statically like the other pods, and "pod
// install" fails. They are part of every build, with or without the project's Firebase files.
const { withPodfile } = require('expo/config-plugins');

const ANCHOR = /^prepare_react_native_project!$/m;
const RULE = '$RNFirebaseDisableSPM = true';

module.exports = (config) =>
  withPodfile(config, (file) => {
    const { contents } = file.modResults;
    if (contents.includes(RULE)) return file;
    if (!ANCHOR.test(contents)) throw new Error('Podfile has changed: the cloud services could not be installed');
    file.modResults.contents = contents.replace(ANCHOR, (line) => `${line}\n${RULE}`);
    return file;
  });
