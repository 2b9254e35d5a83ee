import { installPackages } from './install.mjs';
import { run } from './run.mjs';

await installPackages();
const { code } = await run('node', [...plainNode, 'tools/serve.ts']);
process.exit(code);
