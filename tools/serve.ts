import { startLocalBackend } from '../local-backend/index.ts';
import { buildWeb, webBuild } from './build.mjs';
import { startLive } from './live.ts';
import { fail } from './run.mjs';

const port = Number(process.env.PORT ?? 8090);
if (!Number.isInteger(port) || port < 0 || port > 65535) fail(`PORT is no port number: ${process.env.PORT}`);

async function startBuilt() {
  await buildWeb();
  return startLocalBackend({ port, app: webBuild });
}

try {
  const { url, signIns } = await (process.argv.includes('live') ? startLive(port) : startBuilt());
  console.log(`
The Kelo member app runs at ${url}

Sample members:
${signIns.map((signIn) => `  ${signIn}`).join('\n')}

Stop with Ctrl+C.`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  fail(`Port ${port} is taken. Stop what runs there, or put another one before the command: PORT=${port + 1} npm …`);
}
