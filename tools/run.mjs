import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { setPriority } from 'node:os';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** The project's own tools come first, its Node.js among them, whatever the machine has. */
const environment = () => ({
  ...process.env,
  PATH: join(root, 'node_modules', '.bin') + delimiter + process.env.PATH,
  EXPO_NO_TELEMETRY: '1',
  // The toolkit would else take the one that `.env` may name for a release.
  EDITION: edition.name,
});

/**
 * Runs a command in the project and answers its exit code and what it printed.
 * `quiet` holds the output back, so that commands can run side by side; one that is `patient` leaves the others the
 * processor.
 */
export function run(command, args, { quiet = false, patient = false, env = {}, cwd = root } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...environment(), ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    if (patient && child.pid) setPriority(child.pid, 10);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream?.on('data', (data) => {
        output += data;
      });
    }
    child.on('error', reject);
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

/** Ends the script with a message that a person can act on. */
export function fail(message) {
  console.error(message);
  process.exit(1);
}

/** Read here for all commands, so that a wrong EDITION ends each of them with one line. */
export const edition = (() => {
  try {
    return createRequire(import.meta.url)('../config/edition.js');
  } catch ({ message }) {
    return fail(message);
  }
})();
