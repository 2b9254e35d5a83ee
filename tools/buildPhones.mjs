import { buildPhones } from './build.mjs';

await buildPhones();
