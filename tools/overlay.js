// Every Android build compiles some packages from their source. This lays mends over it, and stops the build should that
// source change.
const { readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Each mend comes before a text, or instead of it. `trouble` is what members would meet without them. */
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
