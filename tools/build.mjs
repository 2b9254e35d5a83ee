import { createHash } from 'node:crypto';
import { cpSync, existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { edition, fail, root, run } from './run.mjs';

const sources = [
  'src',
  'assets',
  'config/edition.js',
  `config/editions/${edition.name}`,
  'public/index.html',
  'index.ts',
  'app.config.ts',
  'metro.config.js',
  '.env',
  'package-lock.json',
];

export const { webBuild, phoneBuild } = edition;

const filesIn = (path) =>
  statSync(path).isDirectory()
    ? readdirSync(path)
        .sort()
        .flatMap((name) => filesIn(join(path, name)))
    : [path];

function fingerprint() {
  const hash = createHash('sha1');
  for (const file of sources.flatMap((name) => filesIn(join(root, name)))) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

/** Parts that the PDF viewer loads on demand. Their version must match the viewer's. */
export function copyViewerParts() {
  const viewer = join(root, 'node_modules/pdfjs-dist');
  const parts = join(root, 'public/pdf');
  cpSync(join(viewer, 'build/pdf.worker.min.mjs'), join(parts, 'worker.js'));
  for (const folder of ['wasm', 'standard_fonts'])
    cpSync(join(viewer, folder), join(parts, folder), { recursive: true });
}

/** The addresses of the local back end. They override those of a release in `.env.local`. */
export const localSettings = () =>
  Object.fromEntries(
    readFileSync(join(root, '.env'), 'utf8')
      .match(/^\w+=.*$/gm)
      .map((line) => line.split(/=(.*)/)),
  );

/** The same for a phone, which needs full addresses. */
export function phoneSettings(base) {
  const full = (value) => (value === '/ws' ? `${base.replace('http', 'ws')}/ws` : value.replace(/^\//, `${base}/`));
  const settings = Object.entries(localSettings()).map(([name, value]) => [name, full(value)]);
  return { LOCAL_BACKEND: base, ...Object.fromEntries(settings) };
}

/** Builds into the folder, unless its last build is of the same sources. */
async function buildOnce(folder, build) {
  const mark = join(folder, 'built-from');
  const now = fingerprint();
  if (existsSync(mark) && readFileSync(mark, 'utf8') === now) return;
  console.log('Building the app …');
  await build();
  writeFileSync(mark, now);
}

async function exportApp(options, env) {
  const { code, output } = await run('expo', ['export', ...options], { quiet: true, env });
  if (code !== 0) fail(`${output}\nThe app could not be built; see the lines above.`);
}

export const buildWeb = () =>
  buildOnce(webBuild, async () => {
    copyViewerParts();
    await exportApp(['--platform', 'web', '--output-dir', webBuild], localSettings());
    const page = join(webBuild, 'index.html');
    writeFileSync(page, readFileSync(page, 'utf8').replace('EDITION_COLOUR', edition.colour));
  });

/** Readable scripts for `e2e/phone`, which fills in the address of the local back end. */
export const buildPhones = () =>
  buildOnce(phoneBuild, () =>
    exportApp(
      ['--platform', 'android', '--platform', 'ios', '--output-dir', phoneBuild, '--no-bytecode', '--no-minify'],
      // Keeps the names of the modules.
      { ...phoneSettings('http://local-back-end'), EXPO_USE_METRO_REQUIRE: '1' },
    ),
  );
