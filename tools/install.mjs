import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fail, root, run } from './run.mjs';

const packagesOf = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;

/** Whether node_modules matches the lock file. */
function isInstalled() {
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const installed = packagesOf('node_modules/.package-lock.json');
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, { version, optional, peer }]) => path === '' || optional || peer || installed[path]?.version === version,
  );
}

export async function installPackages() {
  if (Number(process.versions.node.split('.')[0]) < 20) {
    fail(`Node.js 20 or newer is needed; this is ${process.version}.`);
  }
  if (isInstalled()) return;
  console.log('Installing packages …');
  const { code } = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  if (code !== 0) fail('The packages could not be installed; see the lines above.');
}

/** The headless shell comes first: journeys run twice as fast in it. */
const browsers = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function find(command) {
  try {
    return execFileSync('which', [command], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
  } catch {
    return null;
  }
}

const browserHere = () => process.env.BROWSER_PATH ?? browsers.map(find).find(Boolean) ?? null;

/** Finds or installs a browser for the journeys. Returns its path, or "" for Playwright's own. */
export async function installBrowser() {
  if (browserHere()) return browserHere();
  console.log('Installing a browser …');
  if (process.getuid?.() === 0 && find('apt-get')) {
    await run('apt-get', ['update', '-qq']);
    for (const browser of browsers.slice(0, 2)) {
      await run('apt-get', ['install', '-qq', '-y', '--no-install-recommends', browser]);
      if (browserHere()) return browserHere();
    }
  }
  const { code } = await run('playwright', ['install', 'chromium']);
  if (code !== 0) fail('No browser could be installed. Install Chromium, or name one in BROWSER_PATH.');
  return '';
}
