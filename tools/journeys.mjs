import { buildPhones, buildWeb } from './build.mjs';
import { installBrowser, installPackages } from './install.mjs';
import { run } from './run.mjs';

// Runs all journeys, or the given ones: "npm run journeys e2e/claims.spec.ts".
await installPackages();
const BROWSER_PATH = await installBrowser();
await buildWeb();
const chosen = process.argv.slice(2);
if (chosen.length === 0 || chosen.some((file) => file.includes('phone'))) await buildPhones();
const { code } = await run('playwright', ['test', ...chosen], { env: { BROWSER_PATH } });
process.exit(code);
