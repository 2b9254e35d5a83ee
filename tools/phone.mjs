import { phoneSettings } from './build.mjs';
import { installPackages } from './install.mjs';
import { run } from './run.mjs';

// Runs the app on a phone or simulator against the local back end. "npm start" has to run beside it.
const [platform] = process.argv.slice(2);
const port = process.env.PORT ?? '8090';
const base = `http://127.0.0.1:${port}`;

await installPackages();
// Forwards the port to the computer. An iOS simulator shares the computer's network.
if (platform === 'android') await run('adb', ['reverse', `tcp:${port}`, `tcp:${port}`]);
const { code } = await run('expo', [`run:${platform}`], { env: phoneSettings(base) });
process.exit(code);
