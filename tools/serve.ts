import { startLocalBackend } from '../local-backend/index.ts';
import { buildWeb, webBuild } from './build.mjs';
import { fail } from './run.mjs';

const port = Number(process.env.PORT ?? 8090);
if (!Number.isInteger(port) || port < 0 || port > 65535) fail(`PORT is no port number: ${process.env.PORT}`);

await buildWeb();
try {
  const { url, signIns } = await startLocalBackend({ port, app: webBuild });
  console.log(`
The Kelo member app runs at ${url}

Sample members:
${signIns.map((signIn) => `  ${signIn}`).join('\n')}

Stop with Ctrl+C.`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  fail(`Port ${port} is taken. Stop what runs there, or choose another one: PORT=${port + 1} npm start`);
}
