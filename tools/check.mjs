import { check, conclude, lint, types, unit } from './checks.mjs';
import { installPackages } from './install.mjs';

await installPackages();
conclude(await Promise.all([types, lint, unit].map(check)));
