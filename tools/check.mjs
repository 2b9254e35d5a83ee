import { check, conclude, lint, types, unit } from './checks.mjs';
import { installPackages } from './install.mjs';

await installPackages();

// With names, such as those of "npm run edition", only their tests.
const names = process.argv.slice(2);
const checks = names.length > 0 ? [{ ...unit, args: [...unit.args, ...names] }] : [types, lint, unit];
conclude(await Promise.all(checks.map(check)));
