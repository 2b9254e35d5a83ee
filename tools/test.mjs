import { buildWeb } from './build.mjs';
import { check, conclude, deadCode, journeys, lint, phoneBundles, types, unit } from './checks.mjs';
import { installBrowser, installPackages } from './install.mjs';

await installPackages();
const browser = await installBrowser();

const quick = await Promise.all([types, lint, deadCode, unit].map(check));
await buildWeb();
console.log('✓ web bundle');
const phones = await check(phoneBundles);
conclude([...quick, { passed: 1, failed: 0 }, phones, await check(journeys(browser))]);
