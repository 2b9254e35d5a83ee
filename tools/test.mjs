import {
  check,
  conclude,
  deadCode,
  journeys,
  lint,
  phoneBundles,
  projects,
  types,
  unit,
  webBundle,
} from './checks.mjs';
import { installBrowser, installPackages } from './install.mjs';

await installPackages();
const browser = await installBrowser();

const [bundle, ...checks] = await Promise.all([webBundle, projects, types, lint, deadCode, unit].map(check));
// The journeys need the web bundle.
const rest = bundle.failed > 0 ? [phoneBundles] : [phoneBundles, journeys(browser)];
conclude([bundle, ...checks, ...(await Promise.all(rest.map(check)))]);
