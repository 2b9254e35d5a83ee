import { installPackages } from './install.mjs';
import { run } from './run.mjs';

await installPackages();
const { code } = await run('node', ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON', 'tools/develop.ts']);
process.exit(code);
