import { buildPhones, buildWeb } from './build.mjs';
import { installBrowser, installPackages } from './install.mjs';
import { run } from './run.mjs';

// Runs all journeys, or the given ones: "npm run journeys e2e/claims.spec.ts".
await installPackages();
const BROWSER_PATH = await installBrowser();
await buildWeb();
const chosen = process.argv.slice(2);
const files = chosen.filter((name) => name.endsWith('.spec.ts'));
// Options alone, such as "--grep", choose from all files.
if (files.length === 0 || files.some((file) => file.includes('phone'))) await buildPhones();
const { code } = await run('playwright', ['test', '--trace=retain-on-failure', ...chosen], { env: { BROWSER_PATH } });
process.exit(code);
