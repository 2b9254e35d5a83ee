import { BACK_END, startLocalBackend } from '../local-backend/index.ts';
import { copyViewerParts, localSettings } from './build.mjs';
import { run } from './run.mjs';

// Serves the app from its sources: a saved change shows at once, on the same page.
const port = process.env.PORT ?? '8090';
copyViewerParts();
const { url, signIns } = await startLocalBackend();
console.log(`
The Kelo member app will run at http://127.0.0.1:${port}

Sample members:
${signIns.map((signIn) => `  ${signIn}`).join('\n')}
`);
const { code } = await run('expo', ['start', '--port', port], {
  env: {
    ...localSettings(),
    EXPO_PUBLIC_CHAT_SOCKET_URL: `${url.replace('http', 'ws')}/ws`,
    DEV_BACK_END: url,
    DEV_BACK_END_PATHS: BACK_END.source,
  },
});
process.exit(code);
