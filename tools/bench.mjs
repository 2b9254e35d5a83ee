import { buildWeb } from './build.mjs';
import { installBrowser, installPackages } from './install.mjs';
import { run } from './run.mjs';

await installPackages();
const browser = await installBrowser();
await buildWeb();
const { code } = await run('node', ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON', 'tools/bench/measure.ts'], {
  env: { BROWSER_PATH: browser },
});
process.exit(code);
