import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { setPriority } from 'node:os';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Prefers the project's own tools, including its Node.js, to the machine's. */
const environment = () => ({
  ...process.env,
  PATH: join(root, 'node_modules', '.bin') + delimiter + process.env.PATH,
  EXPO_NO_TELEMETRY: '1',
  // Otherwise Expo would take the edition of a release from `.env.local`.
  EDITION: edition.name,
});

/** Ctrl+C reaches the children too, "kill" only this process. They would live on, and keep their port. */
const end = new AbortController();
process.on('SIGTERM', () => {
  end.abort();
  process.exit(1);
});

/**
 * Runs a command in the project. Returns its exit code and output. `quiet` captures the output, so that commands can
 * run in parallel. With `hear` it is passed on instead, as it comes. `patient` lowers the priority.
 */
export function run(command, args, { quiet = false, hear, patient = false, env = {}, cwd = root } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...environment(), ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      signal: end.signal,
    });
    if (patient && child.pid) setPriority(child.pid, 10);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream?.on('data', (data) => {
        if (hear) hear(String(data));
        else output += data;
      });
    }
    child.on('error', reject);
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

export function fail(message) {
  console.error(message);
  process.exit(1);
}

/** Loaded here, so that a wrong EDITION ends every command with one clear line. */
export const edition = (() => {
  try {
    return createRequire(import.meta.url)('../config/edition.js');
  } catch ({ message }) {
    return fail(message);
  }
})();
