import { installPackages } from './install.mjs';
import { run } from './run.mjs';

// "live" serves the app from its sources, and shows what changes.
await installPackages();
const server = ['tools/serve.ts', ...process.argv.slice(2)];
const { code } = await run('node', ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON', ...server]);
process.exit(code);
