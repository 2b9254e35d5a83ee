import { cpSync, mkdirSync, mkdtempSync, readdirSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { root, run } from './run.mjs';

// Generates the native projects in a copy, as a release does. The plugins of this folder stop when a package has
// changed, so an upgrade fails here and not in the next release.
const copy = mkdtempSync(join(tmpdir(), 'kelo-'));
for (const name of ['app.config.ts', 'package.json', 'assets', 'config', 'modules', 'tools'])
  cpSync(join(root, name), join(copy, name), { recursive: true });

// `overlay.js` patches these packages, so they are copied, not linked.
const changed = ['expo', 'react-native-webview'];
const packages = join(root, 'node_modules');
mkdirSync(join(copy, 'node_modules'));
for (const name of readdirSync(packages)) {
  const [from, to] = [join(packages, name), join(copy, 'node_modules', name)];
  if (changed.includes(name)) cpSync(from, to, { recursive: true });
  else symlinkSync(from, to);
}

// The plugins of the cloud services run only if these files exist.
writeFileSync(join(copy, 'google-services.json'), '{}');
writeFileSync(join(copy, 'GoogleService-Info.plist'), '<plist version="1.0"><dict></dict></plist>');

const { code } = await run('expo', ['prebuild', '--no-install'], { cwd: copy });
rmSync(copy, { recursive: true });
process.exit(code);
