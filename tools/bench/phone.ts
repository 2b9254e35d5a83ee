import { join } from 'node:path';
import { buildPhones, phoneBuild } from '../build.mjs';
import { fail, root, run } from '../run.mjs';
import { middle } from './several.ts';

const pageApp = join(root, 'tools/bench/page-app');

async function build(platform: string, cwd: string, to: string, options: string[] = []) {
  const args = ['export', '--platform', platform, '--output-dir', to, ...options];
  const { code, output } = await run('expo', args, { quiet: true, cwd });
  if (code !== 0) fail(output);
}

export async function buildPageApp(): Promise<string> {
  const folder = join(root, '.build/page-app');
  await build('web', pageApp, folder);
  return folder;
}

/** CPU time from the start of the app until its first page, in milliseconds. */
async function timeToPage(folder: string): Promise<number> {
  const args = ['--no-warnings', 'tools/bench/phone.mjs', folder, 'Skip'];
  const { code, output } = await run('node', args, { quiet: true });
  if (code !== 0) fail(output);
  return Number(output);
}

/** The app's time to its first page on a phone, as a multiple of an app with a single page. */
export async function timesOfPageApp(): Promise<number> {
  await buildPhones();
  const opponent = join(root, '.build/phone-page-app');
  await build('android', pageApp, opponent, ['--no-bytecode', '--no-minify']);
  return middle(async () => (await timeToPage(phoneBuild)) / (await timeToPage(opponent)));
}
