// Patches the source of packages that each Android build compiles. Stops the build if that source has changed.
const { readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Each mend is inserted before a text, or replaces it. `trouble` says what members would notice without it. */
module.exports = (name, folder, mends, trouble) => (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const source = join(dirname(require.resolve(`${name}/package.json`)), folder);
      for (const { file, before = '', instead = before, mend } of mends) {
        const code = readFileSync(join(source, file), 'utf8');
        if (code.includes(mend)) continue;
        if (!code.includes(instead)) throw new Error(`${file} has changed: ${trouble}`);
        writeFileSync(join(source, file), code.replaceAll(instead, mend + before));
      }
      return project;
    },
  ]);
