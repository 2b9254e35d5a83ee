import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';

// The test runners write their counts to these files.
const reports = join(root, '.build/reports');
rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });
const unitReport = join(reports, 'unit.json');
const journeyReport = join(reports, 'journeys.json');

export const types = { name: 'types', command: 'tsc' };
export const lint = { name: 'lint', command: 'biome', args: ['check', '--error-on-warnings'] };
export const deadCode = { name: 'dead code', command: 'knip' };
export const unit = {
  name: 'unit tests',
  command: 'jest',
  args: ['--silent', '--json', `--outputFile=${unitReport}`],
  report: unitReport,
  count: ({ numPassedTests, numFailedTests, numRuntimeErrorTestSuites }) => ({
    passed: numPassedTests,
    failed: numFailedTests + numRuntimeErrorTestSuites,
  }),
};
export const webBundle = { name: 'web bundle', command: 'node', args: ['tools/buildWeb.mjs'] };
export const phoneScripts = { name: 'phone scripts', command: 'node', args: ['tools/buildPhones.mjs'] };
export const phoneBundles = {
  name: 'Android and iOS bundles',
  command: 'expo',
  args: ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', '.build/phones'],
};
export const projects = {
  name: 'native projects of Android and iOS',
  command: 'node',
  args: ['tools/prebuild.mjs'],
};
export const journeys = (browser) => ({
  name: 'journeys',
  command: 'playwright',
  args: ['test', '--reporter=line,json'],
  env: { BROWSER_PATH: browser, PLAYWRIGHT_JSON_OUTPUT_FILE: journeyReport },
  report: journeyReport,
  count: ({ stats }) => ({ passed: stats.expected, failed: stats.unexpected + stats.flaky }),
});

/** Runs one check and prints its result. Its output is shown only after a failure. */
export async function check({ name, command, args = [], env, patient, report, count }) {
  const start = Date.now();
  const { code, output } = await run(command, args, { quiet: true, env, patient });
  const result = counted(report, count) ?? { passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1 };
  // A non-zero exit code counts as a failure, even without a failed test.
  if (code !== 0 && result.failed === 0) result.failed = 1;
  if (result.failed > 0) console.log(output);
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(
    `${result.failed > 0 ? '✗' : '✓'} ${name}: ${result.passed} passed, ${result.failed} failed (${seconds} s)`,
  );
  return result;
}

/** Null when there is no readable report. */
function counted(report, count) {
  try {
    return report ? count(JSON.parse(readFileSync(report, 'utf8'))) : null;
  } catch {
    return null;
  }
}

/** Prints the totals as the last line, and exits with 1 after a failure. */
export function conclude(results) {
  const sum = (key) => results.reduce((total, result) => total + result[key], 0);
  console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
  process.exit(sum('failed') > 0 ? 1 : 0);
}
