import { cpSync, mkdirSync, mkdtempSync, readdirSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { root, run } from './run.mjs';

// Makes the native projects of both phones, as a release does, in a copy. The plugins of this folder work on what packages
// have written, and stop where one has changed: so an upgrade shows it, and not the next release.
const copy = mkdtempSync(join(tmpdir(), 'kelo-'));
for (const name of ['app.config.ts', 'package.json', 'assets', 'config', 'modules', 'tools'])
  cpSync(join(root, name), join(copy, name), { recursive: true });

// Those over whose source `overlay.js` lays its mends.
const changed = ['expo', 'react-native-webview'];
const packages = join(root, 'node_modules');
mkdirSync(join(copy, 'node_modules'));
for (const name of readdirSync(packages)) {
  const [from, to] = [join(packages, name), join(copy, 'node_modules', name)];
  if (changed.includes(name)) cpSync(from, to, { recursive: true });
  else symlinkSync(from, to);
}

// With the cloud services, whose plugins run only beside the files of their project.
writeFileSync(join(copy, 'google-services.json'), '{}');
writeFileSync(join(copy, 'GoogleService-Info.plist'), '<plist version="1.0"><dict></dict></plist>');

const { code } = await run('expo', ['prebuild', '--no-install'], { cwd: copy });
rmSync(copy, { recursive: true });
process.exit(code);
