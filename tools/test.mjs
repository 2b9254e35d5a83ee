import {
  check,
  conclude,
  deadCode,
  journeys,
  lint,
  phoneBundles,
  phoneScripts,
  projects,
  types,
  unit,
  webBundle,
} from './checks.mjs';
import { installBrowser, installPackages } from './install.mjs';

await installPackages();
const browser = await installBrowser();

const builds = await Promise.all([webBundle, phoneScripts, projects, types, lint, deadCode, unit].map(check));
// The journeys need the first two.
const isBuilt = builds.slice(0, 2).every(({ failed }) => failed === 0);
const rest = isBuilt ? [phoneBundles, journeys(browser)] : [phoneBundles];
conclude([...builds, ...(await Promise.all(rest.map(check)))]);
