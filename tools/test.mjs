import { buildWeb } from './build.mjs';
import { check, conclude, deadCode, lint, phoneBundles, types, unit } from './checks.mjs';
import { installBrowser, installPackages } from './install.mjs';

await installPackages();
const browser = await installBrowser();

const journeyCounts = (output) => {
  const { expected, unexpected, flaky } = JSON.parse(output.slice(output.indexOf('{'))).stats;
  return { passed: expected, failed: unexpected + flaky };
};
const journeys = {
  name: 'journeys in the browser',
  command: 'playwright',
  args: ['test', '--reporter=json'],
  counts: journeyCounts,
  env: { BROWSER_PATH: browser },
};

const quick = await Promise.all([types, lint, deadCode, unit].map(check));
await buildWeb();
console.log('✓ web bundle');
// One after the other: the journeys measure how quick the app is.
const phones = await check(phoneBundles);
conclude([...quick, { passed: 1, failed: 0 }, phones, await check(journeys)]);
