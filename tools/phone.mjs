import { installPackages } from './install.mjs';
import { run } from './run.mjs';

// Runs the app on a phone or simulator against the local back end. "npm start" has to run beside it.
const [platform] = process.argv.slice(2);
const port = process.env.PORT ?? '8090';
const base = `http://127.0.0.1:${port}`;

await installPackages();
// Forwards the port to the computer. An iOS simulator shares the computer's network.
if (platform === 'android') await run('adb', ['reverse', `tcp:${port}`, `tcp:${port}`]);
const { code } = await run('expo', [`run:${platform}`], {
  env: {
    LOCAL_BACKEND: base,
    EXPO_PUBLIC_BASE_URL: `${base}/product`,
    EXPO_PUBLIC_LEGACY_URL: `${base}/legacy/kelo/v2`,
    EXPO_PUBLIC_AVATAR_BASE_URL: `${base}/avatar`,
    EXPO_PUBLIC_IDENTITY_URL: `${base}/identity/v1/accounts:signInWithCustomToken`,
    EXPO_PUBLIC_BOT_URL: `${base}/product/bot/`,
    EXPO_PUBLIC_CHAT_SOCKET_URL: `ws://127.0.0.1:${port}/ws`,
    EXPO_PUBLIC_CHAT_API_URL: `${base}/chat`,
    EXPO_PUBLIC_CHAT_INFORMATION_URL: `${base}/chat`,
    EXPO_PUBLIC_MESSAGING_URL: `${base}/messaging/mag/service.asmx/`,
  },
});
process.exit(code);
