import { buildWeb } from './build.mjs';
import { installBrowser, installPackages } from './install.mjs';
import { run } from './run.mjs';

await installPackages();
const browser = await installBrowser();
await buildWeb();
const quiet = ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON', '--disable-warning=ExperimentalWarning'];
const { code } = await run('node', [...quiet, 'tools/bench/measure.ts'], { env: { BROWSER_PATH: browser } });
process.exit(code);
