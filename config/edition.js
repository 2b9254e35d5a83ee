const { readdirSync } = require('node:fs');
const { join } = require('node:path');

const editions = join(__dirname, 'editions');
const folders = readdirSync(editions, { withFileTypes: true }).filter((entry) => entry.isDirectory());
const names = folders.map((entry) => entry.name);
const name = process.env.EDITION || 'kelo';
// The name becomes part of paths, so only existing folders are allowed.
if (!names.includes(name)) throw new Error(`There is no edition "${name}". EDITION can be: ${names.join(', ')}`);

const folder = join(editions, name);

/** The edition that EDITION names. Default: kelo. */
module.exports = {
  name,
  folder,
  record: require(join(folder, 'appconfig.json')),
  build: require(join(folder, 'build.json')),
  /** One folder per edition, so that one can run while another is built. */
  webBuild: join(__dirname, `../.build/web-${name}`),
  phoneBuild: join(__dirname, `../.build/phone-${name}`),
  /** The main colour, for the splash screen and the icon. */
  get colour() {
    const rgb = Number(this.record.style.colors.App.color1) & 0xffffff;
    return `#${rgb.toString(16).padStart(6, '0')}`;
  },
};
