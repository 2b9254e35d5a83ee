import { run } from './run.mjs';

/** Counts of a test runner's JSON report. */
const jestCounts = (output) => {
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(
    output.slice(output.lastIndexOf('\n{')),
  );
  return { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites };
};

export const types = { name: 'types', command: 'tsc' };
export const lint = { name: 'lint', command: 'biome', args: ['check', '--error-on-warnings'] };
export const deadCode = { name: 'dead code', command: 'knip' };
export const unit = { name: 'unit tests', command: 'jest', args: ['--silent', '--json'], counts: jestCounts };
export const phoneBundles = {
  name: 'Android and iOS bundles',
  command: 'expo',
  args: ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', '.build/phones'],
};

/** Runs one check and says how it went. What it printed is shown only when something failed. */
export async function check({ name, command, args = [], counts, env }) {
  const start = Date.now();
  const { code, output } = await run(command, args, { quiet: true, env });
  const result = countsOf(output, counts) ?? { passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1 };
  // A runner that ends badly without a failed test has failed all the same.
  if (code !== 0 && result.failed === 0) result.failed = 1;
  if (result.failed > 0) console.log(output);
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(
    `${result.failed > 0 ? '✗' : '✓'} ${name}: ${result.passed} passed, ${result.failed} failed (${seconds} s)`,
  );
  return result;
}

function countsOf(output, counts) {
  try {
    return counts?.(output) ?? null;
  } catch {
    return null;
  }
}

/** Prints the sum as the last line and ends with the exit status that says the same. */
export function conclude(results) {
  const sum = (key) => results.reduce((total, result) => total + result[key], 0);
  console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
  process.exit(sum('failed') > 0 ? 1 : 0);
}
