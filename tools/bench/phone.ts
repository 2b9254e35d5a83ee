import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { fail, root, run } from '../run.mjs';
import { middle } from './several.ts';

const pageApp = join(root, 'tools/bench/page-app');

async function build(platform: string, cwd: string, to: string, options: string[] = [], env = {}) {
  const args = ['export', '--platform', platform, '--output-dir', to, ...options];
  const { code, output } = await run('expo', args, { quiet: true, cwd, env });
  if (code !== 0) fail(output);
}

export async function buildPageApp(): Promise<string> {
  const folder = join(root, '.build/page-app');
  await build('web', pageApp, folder);
  return folder;
}

async function phoneScript(cwd: string, name: string): Promise<string> {
  const folder = join(root, '.build', name);
  // Keeps module names, so that native modules can be stubbed.
  await build('android', cwd, folder, ['--no-bytecode'], { EXPO_USE_METRO_REQUIRE: '1' });
  const scripts = join(folder, '_expo/static/js/android');
  const [bundle = ''] = readdirSync(scripts);
  return join(scripts, bundle);
}

/** CPU time from the start of the script until the first page, in milliseconds. */
async function timeToPage(script: string): Promise<number> {
  const args = ['--no-warnings', 'tools/bench/phone.mjs', script, 'Skip'];
  const { code, output } = await run('node', args, { quiet: true });
  if (code !== 0) fail(output);
  return Number(output);
}

/** The app's time to its first page, as a multiple of an app with a single page. */
export async function timesOfPageApp(): Promise<number> {
  const [app, opponent] = [await phoneScript(root, 'phone'), await phoneScript(pageApp, 'phone-page-app')];
  return middle(async () => (await timeToPage(app)) / (await timeToPage(opponent)));
}
