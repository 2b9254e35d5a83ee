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

/** The journeys take longest, so they start as soon as their two builds are ready. */
async function buildAndTravel() {
  const builds = await Promise.all([webBundle, phoneScripts].map(check));
  const areBuilt = builds.every(({ failed }) => failed === 0);
  return areBuilt ? [...builds, await check(journeys(browser))] : builds;
}

/** All other checks run beside them, in the time that is left. */
async function checkTheRest() {
  const patiently = (one) => check({ ...one, patient: true });
  const results = await Promise.all([types, lint, deadCode, unit, projects].map(patiently));
  return [...results, await patiently(phoneBundles)];
}

conclude((await Promise.all([buildAndTravel(), checkTheRest()])).flat());
